import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import type {ShareResult} from '@/platform/system/share';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import type {StorySlideId} from '../storySlides';

export type VantuWrappedShareProps = {
  onClose: () => void;
  /** Tells whether the learner is done with sharing. */
  onShareResult: (result?: ShareResult) => boolean;
  slide: StorySlideId;
  stats: VantuWrappedStats;
};

const VantuWrappedSharePage = lazyScreen(
  async () => (await import('./VantuWrappedSharePage')).VantuWrappedSharePage,
);

export function VantuWrappedShareModal({
  isOpen,
  ...rest
}: VantuWrappedShareProps & {isOpen: boolean}) {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <ModalBase isOpen={isOpen} onClose={rest.onClose} animationPreset="slide" statusBarTranslucent>
      <VUSafeContainerView ignoreBottomPadding>
        <NavigationBar
          testID="VantuWrapped.Share.NavigationBar"
          title={text('txt_share_your_progress_title')}
          leftIcon={ImageAssets.NEW_ICON_CLOSE}
          onBackButtonPress={rest.onClose}
          backgroundColor={common[50]}
          isProfileIconHidden
          isHidePoints
          isSeparatorVisible={false}
          showBottomBorder={false}
        />
        <VantuWrappedSharePage isOpen={isOpen} {...rest} />
      </VUSafeContainerView>
    </ModalBase>
  );
}
