/*
 * Shows a load error as a sheet that is left through its buttons, or draws nothing without an
 * error. Being offline offers only closing, while another failure offers a retry first and closing
 * second. The sheet holds no state: the buttons call the parent, and it goes away when the parent
 * clears `error`.
 */
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import type {StoryLoadError} from './useStoryLoadError';

type StoryLoadErrorSheetProps = {
  error?: StoryLoadError;
  onClose: () => void;
  onRetry: () => void;
};

/**
 * Passed as the sheet's own onClose, so a close request from the sheet itself has no effect; the
 * real onClose is tied to a button.
 */
const stay = () => {};

/** There is no story without its figures, so the sheet stays until the learner decides. */
export function StoryLoadErrorSheet({error, onClose, onRetry}: StoryLoadErrorSheetProps) {
  const text = useText();
  // This return has to come after useText, because React needs the same hooks on each render.
  if (!error) return null;
  const isOffline = error === 'offline';
  const title = text(isOffline ? 'txt_internet_required' : 'txt_something_wrong');
  return (
    <BottomSheetOptions
      isOpen
      preventDismiss
      onClose={stay}
      testID="VantuWrapped.LoadError"
      title={title}
      {...(isOffline
        ? {
            variant: 'feature_not_available_offline',
            picture: <ImageBase source={ImageAssets.ICON_OFFLINE} alt={title} />,
            content: text('txt_internet_required_desc'),
            primaryBtnText: text('btn_close'),
            onPrimaryBtnPress: onClose,
          }
        : {
            content: text('txt_desc_something_wrong_timeout'),
            primaryBtnText: text('btt_retry'),
            onPrimaryBtnPress: onRetry,
            secondaryBtnText: text('btn_close'),
            onSecondaryBtnPress: onClose,
          })}
    />
  );
}
