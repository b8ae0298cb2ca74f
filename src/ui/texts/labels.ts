import type {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';

/** These have no built-in text: screens do without until a downloaded file brings one. */
type DownloadedKey =
  | 'lesson_overview_txt_new'
  | 'txt_grammar_gym_exercise_of'
  | 'txt_grammar_gym_lives_left'
  | 'txt_script_audio'
  | 'txt_script_close'
  | 'txt_streak_days';

/** Keys that hold a number, or that a course or a service names, are cast: there may be no text for them. */
export type LabelKey =
  keyof typeof DEFAULT_LABELS | DownloadedKey | `units_txt_unit${string}` | `target_txt_${string}`;

/** The dictionary of interface texts by key. */
export type Labels = Readonly<Partial<Record<LabelKey, string>>>;
