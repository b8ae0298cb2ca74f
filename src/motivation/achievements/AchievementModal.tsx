import {useState} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIOS} from '@/platform/platformConstant';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {BackdropView} from '@/ui/sheets/BackdropView';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {JumpingPicture} from '../JumpingPicture';
import {AchievementRows} from './AchievementRows';
import type {AchievementDetail} from './achievementDetails';

type AchievementModalProps = {
  image?: number;
  title: string;
  subtitle: string;
  /** Leads to the list. */
  primaryButtonText: string;
  secondaryButtonText: string;
  achievementsList: readonly AchievementDetail[];
  /** Not called when a tap beside the sheet closes it. */
  onClickClose: () => void;
};

/** Something won, and behind it the list of what there is to win. */
export function AchievementModal({
  image,
  title,
  subtitle,
  primaryButtonText,
  secondaryButtonText,
  achievementsList,
  onClickClose,
}: AchievementModalProps) {
  const {common} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  const [isVisible, setIsVisible] = useState(true);
  const [isListShown, setIsListShown] = useState(false);
  const closeButton = (
    <ButtonLarge
      variant={isListShown ? 'primary' : 'secondary'}
      testID="AchievementModal.CloseButton"
      onPress={() => {
        setIsVisible(false);
        onClickClose();
      }}
    >
      {secondaryButtonText}
    </ButtonLarge>
  );
  const sheet = {
    testID: 'AchievementModal',
    isOpen: isVisible,
    onClose: () => setIsVisible(false),
    enablePanDownToClose: false,
    backdropColor: 'transparent',
  };

  return (
    <>
      <BackdropView modalVisible={isVisible} />
      {isListShown ? (
        <VUBottomSheet
          {...sheet}
          snapPoints={['85%']}
          scrollable
          contentStyle={{padding: spacing.md}}
          footerComponent={
            <View
              style={{padding: spacing.md, paddingBottom: isIOS ? spacing.xl : bottom + spacing.sm}}
            >
              {closeButton}
            </View>
          }
        >
          <AchievementRows details={achievementsList} />
        </VUBottomSheet>
      ) : (
        <VUBottomSheet
          {...sheet}
          contentStyle={{alignItems: 'center', gap: spacing.sm, padding: spacing.md}}
        >
          {title ? (
            <VUText variant="title.md" color={common[700]} accessibilityRole="header">
              {title}
            </VUText>
          ) : null}
          {subtitle ? (
            <VUText variant="body.lg.default" color={common[700]} style={{textAlign: 'center'}}>
              {subtitle}
            </VUText>
          ) : null}
          {image ? <JumpingPicture image={image} alt={title} /> : null}
          <ButtonLarge
            testID="AchievementModal.ListButton"
            onPress={() => setIsListShown(true)}
            style={{marginTop: spacing.md}}
          >
            {primaryButtonText}
          </ButtonLarge>
          {closeButton}
        </VUBottomSheet>
      )}
    </>
  );
}
