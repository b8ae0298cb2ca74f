import {useText} from '../texts/useLabels';
import {BottomSheetOptions} from './BottomSheetOptions';

export type RequestTimeOutProps = {
  isVisible: boolean;
  onGoBack: () => void;
  /** With it the learner has to choose between another try and going back. */
  onRetry?: () => void;
  onDismiss?: () => void;
};

/** Tells that something could not be fetched. */
export function RequestTimeOut({isVisible, onGoBack, onRetry, onDismiss}: RequestTimeOutProps) {
  const text = useText();
  const actions = onRetry
    ? {
        primaryBtnText: text('btt_retry'),
        onPrimaryBtnPress: onRetry,
        secondaryBtnText: text('btn_go_back'),
        onSecondaryBtnPress: onGoBack,
        preventDismiss: true,
      }
    : {primaryBtnText: text('btn_go_back'), onPrimaryBtnPress: onGoBack};
  return (
    <BottomSheetOptions
      {...actions}
      variant="basic"
      testID="RequestTimeOut"
      isOpen={isVisible}
      onClose={onDismiss ?? onGoBack}
      title={text('txt_time_out')}
      content={text('txt_time_out_desc')}
    />
  );
}
