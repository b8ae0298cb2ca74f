import {ImageAssets} from '@/images/imageAssets';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';

const StreakSharePage = lazyScreen(async () => (await import('./StreakSharePage')).StreakSharePage);

type StreakShareProps = {isOpen: boolean; onClose: () => void};

/** Shows the learner's streak as a picture to share. */
export function StreakShare({isOpen, onClose}: StreakShareProps) {
  const text = useText();
  return (
    <ModalBase isOpen={isOpen} onClose={onClose} animationPreset="slide" statusBarTranslucent>
      <VUSafeContainerView testID="StreakShare" ignoreBottomPadding>
        <TopAppBar
          testID="Streak.NavigationBar"
          leadingImage={ImageAssets.NEW_ICON_CLOSE}
          leadingImageStyle={{marginRight: 25}}
          backButtonTestID="Streak.NavigationBar.BackButton"
          backButtonAlt="close button"
          onBackBtnPress={onClose}
          title={text('txt_streak_share_title')}
          hasStandardNavHeight
        />
        <StreakSharePage isOpen={isOpen} onClose={onClose} />
      </VUSafeContainerView>
    </ModalBase>
  );
}
