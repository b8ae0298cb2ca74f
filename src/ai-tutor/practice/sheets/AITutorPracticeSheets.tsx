/*
 * Holds the overlays of the practice and turns the single openPanel value into an isOpen flag for
 * each, so at most one is open at a time. Moving from one to another means setting a new name:
 * settings leads to history, report or finish. Every overlay stays mounted here and gets its data
 * from the session, the messages and the line settings. Only confirming the finish dialog acts on
 * the session.
 */
import type {Dispatch, SetStateAction} from 'react';
import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorUnitText} from '@/ai-tutor/lessons/unitValues';
import type {PracticeSession} from '@/ai-tutor/room/practice-session/practiceTypes';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {useAppSelector} from '@/store/hooks';
import {ErrorReportModal} from '@/support/ErrorReportModal';
import type {PracticeLineSettings} from '../line/useAITutorPracticeLineSettings';
import type {OpenPanel} from '../openPanel';
import {AITutorPracticeChatHistorySheet} from './AITutorPracticeChatHistorySheet';
import {AITutorPracticeFinishSheet} from './AITutorPracticeFinishSheet';
import {AITutorPracticeProgressSheet} from './AITutorPracticeProgressSheet';
import {AITutorPracticeSettingsSheet} from './AITutorPracticeSettingsSheet';

type AITutorPracticeSheetsProps = {
  openPanel: OpenPanel;
  /**
   * Must accept an updater function as well as a plain value, since closing depends on the panel
   * that is current by then.
   */
  setOpenPanel: Dispatch<SetStateAction<OpenPanel>>;
  /**
   * Only the parts used here, so the caller may pass less than a whole session.
   */
  session: Pick<PracticeSession, 'state' | 'continueToChat' | 'stopPractice'>;
  messages: readonly TranscriptLine[];
  learnerRomanisations: ReadonlyMap<string, string> | undefined;
  lineSettings: PracticeLineSettings;
  lessonId: string;
  lessonTitle: string;
};

export function AITutorPracticeSheets({
  openPanel,
  setOpenPanel,
  session,
  messages,
  learnerRomanisations,
  lineSettings,
  lessonId,
  lessonTitle,
}: AITutorPracticeSheetsProps) {
  const unitNumber = useAppSelector(selectAITutorLessonUnitNumber(lessonId));
  // The offer can be missing, in which case the progress sheet gets an empty list of steps.
  const {phase, offer, stepsDone} = session.state;
  const isCompleted = phase === 'completed';
  // A sheet also closes because another panel has been chosen, which must stay.
  const sheet = (panel: OpenPanel) => ({
    isOpen: openPanel === panel,
    // Example: a tap on chat history in the settings sets "history". If the settings sheet then
    // reports its closing, current is "history" and not "settings", so it is kept. The updater
    // matters, because openPanel from this render could still say "settings".
    onClose: () => setOpenPanel(current => (current === panel ? 'none' : current)),
  });
  // Kept in variables, because the finish dialog and the report modal name these props differently
  // and can't take them by spreading.
  const finish = sheet('finish');
  const report = sheet('report');
  return (
    <>
      <AITutorPracticeProgressSheet
        {...sheet('progress')}
        steps={offer?.steps ?? []}
        stepsDone={stepsDone}
        isCompleted={isCompleted}
      />
      <AITutorPracticeChatHistorySheet
        {...sheet('history')}
        messages={messages}
        learnerRomanisations={learnerRomanisations}
      />
      <AITutorPracticeFinishSheet
        isOpen={finish.isOpen}
        onCancel={finish.onClose}
        onConfirm={() => {
          // Closes the dialog in either case, so it doesn't stay open over what follows.
          setOpenPanel('none');
          // A completed practice has nothing left to stop, so it goes on to the chat; in any other
          // phase the practice is stopped.
          if (isCompleted) session.continueToChat();
          else session.stopPractice();
        }}
      />
      <AITutorPracticeSettingsSheet
        {...sheet('settings')}
        settings={lineSettings}
        onChatHistory={() => setOpenPanel('history')}
        onReportError={() => setOpenPanel('report')}
        onQuit={() => setOpenPanel('finish')}
      />
      <ErrorReportModal
        testID="AITutorPracticeErrorReport"
        isVisible={report.isOpen}
        onClosePress={report.onClose}
        unit={getAITutorUnitText(lessonId, unitNumber)}
        lessonCode={lessonId}
        lessonName={lessonTitle}
        gameType="ai_tutor"
      />
    </>
  );
}
