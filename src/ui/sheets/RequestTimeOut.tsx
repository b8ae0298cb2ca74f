import {useEffect, useState} from 'react';
import {freeSpace} from '@/platform/storage/files';
import {useText} from '../texts/useLabels';
import {BottomSheetOptions} from './BottomSheetOptions';

export type RequestTimeOutProps = {
  isVisible: boolean;
  onGoBack: () => void;
  /** With it the learner has to choose between another try and going back. */
  onRetry?: () => void;
  onDismiss?: () => void;
};

/** What a unit takes while it is unpacked. */
const LEAST_SPACE = 10_000_000;

/** Tells that something could not be fetched, or not kept for lack of space. */
export function RequestTimeOut({isVisible, onGoBack, onRetry, onDismiss}: RequestTimeOutProps) {
  const text = useText();
  const [isFull, setIsFull] = useState(false);
  useEffect(() => {
    if (!isVisible) return;
    freeSpace().then(
      bytes => setIsFull(bytes < LEAST_SPACE),
      () => {}, // a device that does not tell has another reason
    );
  }, [isVisible]);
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
      title={text(isFull ? 'txt_insufficient_storage' : 'txt_time_out')}
      content={text(isFull ? 'txt_insufficient_storage_unit_desc' : 'txt_time_out_desc')}
    />
  );
}
