import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type StreakSaverInfoModalProps = {
  isOpen: boolean;
  onClose: () => void;
  onClickPrimary: () => void;
};

export function StreakSaverInfoModal({isOpen, onClose, onClickPrimary}: StreakSaverInfoModalProps) {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <BottomSheetLarge
      testID="StreakSaverInfoModal"
      isOpen={isOpen}
      onClose={onClose}
      backdropColor={common[900]}
      primaryButtonText={text('btn_got_it')}
      onClickPrimary={onClickPrimary}
    >
      <View style={{alignItems: 'center', gap: spacing.md, paddingVertical: spacing.lg}}>
        <ImageBase
          source={ImageAssets.ICON_STREAK_SAVER_STEPS_LG}
          alt="ICON_STREAK_SAVER_STEPS_LG"
          resizeMode="contain"
          style={{width: 300, height: 90}}
        />
        <VUText
          accessibilityRole="header"
          variant="title.md"
          color={common[700]}
          style={{textAlign: 'center'}}
        >
          {text('streak_saver_feature_title')}
        </VUText>
        <VUText variant="body.md.default" color={common[700]} style={{textAlign: 'center'}}>
          {text('txt_streak_saver_info_2')}
        </VUText>
      </View>
    </BottomSheetLarge>
  );
}
