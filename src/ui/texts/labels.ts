import type {DEFAULT_LABELS, SINGULAR_LABELS} from '@/store/defaults/defaultLabels';

/** These have no built-in text: screens do without until a downloaded file brings one. */
type DownloadedKey =
  | 'lesson_overview_txt_new'
  | 'txt_grammar_gym_exercise_of'
  | 'txt_grammar_gym_lives_left'
  | 'txt_script_audio'
  | 'txt_script_close'
  | 'txt_streak_days';

type SingularKey = keyof typeof SINGULAR_LABELS;
type PluralOf<Key> = Key extends `${infer Plural}_singular` ? Plural : never;
/** A text beside a number that may be 1. */
export type CountedKey = PluralOf<SingularKey>;

/** Keys that hold a number, or that a course or a service names, are cast: there may be no text for them. */
export type LabelKey =
  | keyof typeof DEFAULT_LABELS
  | SingularKey
  | DownloadedKey
  | `units_txt_unit${string}`
  | `target_txt_${string}`;

/** The dictionary of interface texts by key. */
export type Labels = Readonly<Partial<Record<LabelKey, string>>>;
