import {QuitGameModal} from '@/exercise/frame/QuitGameModal';
import {ImageAssets} from '@/images/imageAssets';
import {ErrorReportOptions} from '@/support/ErrorReportOptions';
import {useText} from '@/ui/texts/useLabels';
import {getAITutorQuitFeedbackOptions} from './quitFeedbackOptions';
import type {useRoomQuit} from './useRoomQuit';

/** Asks whether the learner really wants to go, and then why. */
export function RoomQuitModals({
  quit,
  lessonId,
  unitText,
}: {
  quit: ReturnType<typeof useRoomQuit>;
  lessonId: string;
  unitText: string | undefined;
}) {
  const text = useText();
  return (
    <>
      <QuitGameModal
        testID="AITutorRoomQuitModal"
        customMessage={text('txt_quit_tutor_feedback_modal_desc')}
        customPrimaryButtonText={text('btn_quit_send_feedback')}
        onConfirm={quit.handleConfirmQuit}
        onCancel={quit.handleCancelQuit}
      />
      <ErrorReportOptions
        visible={quit.isFeedbackVisible}
        title={text('report_text_sendfeedback')}
        primaryDescription={text('txt_tutor_feedback_modal_desc_p1')}
        secondaryDescription={text('txt_tutor_feedback_modal_desc_p2')}
        data={getAITutorQuitFeedbackOptions(text)}
        selectedOption={quit.reason}
        setSelectedOption={quit.setReason}
        placeholder={text('txt_feedback_placeholder')}
        primaryButtonText={text('btn_continue')}
        customLeftIcon={ImageAssets.NEW_ICON_CLOSE}
        onPressLeftIcon={quit.leaveWithoutFeedback}
        hasRightedText={false}
        onPress={quit.leaveWithFeedback}
        currentGame={{
          chatbotNumber: 'N/A',
          gameId: 'ai_tutor_lesson',
          gameType: 'ai_tutor',
          lesson: lessonId,
          lessonCode: 'ai_tutor_lesson',
          unit: unitText,
        }}
      />
    </>
  );
}
