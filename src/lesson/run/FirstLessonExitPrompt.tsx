import {useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {useAppDispatch} from '@/store/hooks';
import {ErrorReportOptions} from '@/support/ErrorReportOptions';
import {NO_REASON} from '@/support/report/reportReasons';
import {useText} from '@/ui/texts/useLabels';

const REASONS = [
  ['boring', 'txt_feedback_quit_lesson_1'],
  ['too_easy', 'txt_feedback_quit_lesson_2'],
  ['too_hard', 'txt_feedback_quit_lesson_3'],
  ['not_expected', 'txt_feedback_quit_lesson_4'],
  ['just_looking', 'txt_feedback_quit_lesson_5'],
  ['other', 'txt_other'],
] as const;

type FirstLessonExitPromptProps = {
  visible: boolean;
  /** Where the learner left, as the events tell it. */
  step: {game_type?: string; step_index: number};
  onDone: () => void;
};

/** Asks a newcomer who leaves the very first lesson for the reason. */
export function FirstLessonExitPrompt({visible, step, onDone}: FirstLessonExitPromptProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const [reason, setReason] = useState(NO_REASON);
  return (
    <ErrorReportOptions
      visible={visible}
      data={REASONS.map(([id, label]) => ({id, label: text(label)}))}
      selectedOption={reason}
      setSelectedOption={setReason}
      title={text('txt_feedback_quit_lesson_title')}
      primaryDescription={text('txt_feedback_quit_lesson_desc')}
      primaryButtonText={text('btn_continue')}
      placeholder={text('txt_feedback_placeholder')}
      customLeftIcon={ImageAssets.NEW_ICON_CLOSE}
      hasRightedText={false}
      shouldSendEmail={false}
      onPressLeftIcon={() => {
        dispatch(logEvent(AnalyticsEventName.EXIT_PROMPT_SKIPPED, step));
        onDone();
      }}
      onPress={(typed = '') => {
        const answer = {feedback_text: typed, reason: reason.id};
        dispatch(logEvent(AnalyticsEventName.EXIT_PROMPT_SUBMITTED, {...step, ...answer}));
        onDone();
      }}
    />
  );
}
