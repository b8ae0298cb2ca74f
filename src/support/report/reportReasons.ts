import type {Labels} from '@/ui/texts/labels';

/** One reason to choose; without a label nothing is chosen. */
export type ReportOption = {id: string; label: string};

export const NO_REASON: ReportOption = {id: '', label: ''};

const REASONS = [
  'modal_error_audio_not_clear',
  'modal_error_mistranslation',
  'modal_error_audio_not_match',
  'modal_error_audio_missing',
  'modal_error_answer_duplicate',
  'modal_error_answer_should_be_accepted',
  'modal_error_other',
] as const;

export const buildReportErrorOptions = (labels: Labels): ReportOption[] =>
  REASONS.map(id => ({id, label: labels[id] ?? ''}));

/** The place that a report is about. */
export type ReportedGame = {
  chatbotNumber?: string;
  gameId?: string;
  gameType?: string;
  lesson?: string;
  lessonCode?: string | number;
  lessonName?: string | null;
  unit?: string;
};
