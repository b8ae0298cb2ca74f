import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';

type CheckYourEmailProps = {
  isVisible: boolean;
  /** Also called when the sheet goes away by itself. */
  onClose: () => void;
  title: string;
  message: string;
  buttonText: string;
};

/** A link is on its way to the learner. */
export const CheckYourEmail = ({
  isVisible,
  onClose,
  title,
  message,
  buttonText,
}: CheckYourEmailProps) => (
  <BottomSheetOptions
    variant="basic"
    testID="CheckYourEmail"
    isOpen={isVisible}
    onClose={onClose}
    title={title}
    content={message}
    primaryBtnText={buttonText}
    primaryTestID="CheckYourEmail.Close"
    onPrimaryBtnPress={onClose}
  />
);
