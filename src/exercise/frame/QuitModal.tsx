import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';

type QuitModalProps = {
  testID: string;
  title: string;
  message: string;
  buttonText: string;
  secondaryButtonText: string;
  onButtonPress: () => void;
  /** Runs after every dismissal, too. */
  onSecondaryButtonPress: () => void;
  isShowQuitModal: boolean;
};

/** Asks whether to leave. */
export function QuitModal({
  testID,
  title,
  message,
  buttonText,
  secondaryButtonText,
  onButtonPress,
  onSecondaryButtonPress,
  isShowQuitModal,
}: QuitModalProps) {
  return (
    <BottomSheetOptions
      variant="basic"
      testID={testID}
      isOpen={isShowQuitModal}
      onClose={onSecondaryButtonPress}
      title={title}
      content={message}
      primaryBtnText={buttonText}
      primaryTestID="QuitModal.QuitButton"
      onPrimaryBtnPress={onButtonPress}
      secondaryBtnText={secondaryButtonText}
      secondaryTestID="QuitModal.CancelButton"
    />
  );
}
