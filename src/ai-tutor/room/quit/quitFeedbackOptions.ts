import type {ReportOption} from '@/support/report/reportReasons';
import type {LabelKey} from '@/ui/texts/labels';

/** Why somebody leaves the tutor, in the order in which they are shown. The ids go to analytics. */
const REASONS = {
  ai_slow: 'txt_feedback_list_1',
  ai_not_understood: 'txt_feedback_list_2',
  not_learning: 'txt_feedback_list_3',
  not_relevant: 'txt_feedback_list_4',
  no_time: 'txt_feedback_list_5',
  other: 'modal_error_other',
} as const;

export const getAITutorQuitFeedbackOptions = (text: (key: LabelKey) => string): ReportOption[] =>
  Object.entries(REASONS).map(([id, key]) => ({id, label: text(key)}));
