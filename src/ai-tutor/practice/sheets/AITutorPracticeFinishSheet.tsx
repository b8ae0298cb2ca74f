/*
 * Maps the practice's confirm and cancel callbacks onto the shared quit dialog, whose main button
 * ends the conversation. It neither closes itself nor stops anything, so the owner must do both in
 * its callbacks.
 */
import {QuitModal} from '@/exercise/frame/QuitModal';
import {useText} from '@/ui/texts/useLabels';

type AITutorPracticeFinishSheetProps = {
  isOpen: boolean;
  onCancel: () => void;
  onConfirm: () => void;
};

/** Asks whether to go back to the tutor's chat. */
export function AITutorPracticeFinishSheet({
  isOpen,
  onCancel,
  onConfirm,
}: AITutorPracticeFinishSheetProps) {
  const text = useText();
  return (
    <QuitModal
      testID="AITutorPracticeFinishSheet"
      isShowQuitModal={isOpen}
      title={text('txt_quit_conversation')}
      message={text('txt_desc_quit_conversation')}
      buttonText={text('btn_end_conversation')}
      secondaryButtonText={text('btn_cancel')}
      onButtonPress={onConfirm}
      onSecondaryButtonPress={onCancel}
    />
  );
}
