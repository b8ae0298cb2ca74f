import {useEffect, useState} from 'react';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {ImageAssets} from '@/images/imageAssets';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {StreakShare} from '../share/StreakShare';
import type {StreakVariant} from '../streakCard';

const StreakPage = lazyScreen(async () => (await import('./StreakPage')).StreakPage);

type StreakProps = {
  streak: number;
  visible: boolean;
  onClose: () => void;
  /** Savers held. */
  earnedStreakSaver: number;
  correctVariantAndLabel: {variant: StreakVariant; label: string};
};

/** The page of the streak, over whatever screen it was opened from. */
export function Streak({
  streak,
  visible,
  onClose,
  earnedStreakSaver,
  correctVariantAndLabel,
}: StreakProps) {
  const text = useText();
  const {common} = useTheme().colors;
  const [isSharing, setIsSharing] = useState(false);

  useEffect(() => {
    if (visible) updateUserProperties({streak_saver_count: earnedStreakSaver});
  }, [visible, earnedStreakSaver]);

  return (
    <ModalBase
      isOpen={visible}
      onClose={onClose}
      animationPreset="slide"
      backdropVisible
      backgroundColor={common[50]}
      statusBarTranslucent
    >
      <GestureHandlerRootView style={{flex: 1}}>
        <VUSafeContainerView testID="Streak" ignoreBottomPadding>
          <TopAppBar
            testID="Streak.NavigationBar"
            leadingImage={ImageAssets.NEW_ICON_CLOSE}
            onBackBtnPress={onClose}
            title={text('streak_title_txt')}
            trailingImage={ImageAssets.ICON_ARROW_SHARE_OUTLINE_24}
            onTrailingImagePress={() => setIsSharing(true)}
            haveBottomBorder
          />
          <StreakPage
            streak={streak}
            correctVariantAndLabel={correctVariantAndLabel}
            onClose={onClose}
          />
        </VUSafeContainerView>
        <StreakShare isOpen={isSharing} onClose={() => setIsSharing(false)} />
      </GestureHandlerRootView>
    </ModalBase>
  );
}
