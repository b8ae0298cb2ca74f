import {ImageAssets} from '@/images/imageAssets';
import type {ShareResult} from '@/platform/system/share';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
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
  return (
    <ModalBase isOpen={isOpen} onClose={rest.onClose} animationPreset="slide" statusBarTranslucent>
      <VUSafeContainerView ignoreBottomPadding>
        <TopAppBar
          testID="VantuWrapped.Share.NavigationBar"
          leadingImage={ImageAssets.NEW_ICON_CLOSE}
          onBackBtnPress={rest.onClose}
          title={text('txt_share_your_progress_title')}
        />
        <VantuWrappedSharePage isOpen={isOpen} {...rest} />
      </VUSafeContainerView>
    </ModalBase>
  );
}
