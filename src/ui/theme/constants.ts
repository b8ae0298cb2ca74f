/** Key of the flag of each day in the weekday picker. */
export const IS_SELECTED = 'isSelected';
/** Id of the Android notification channel of reminders, and their thread id on iOS. */
export const WEEKLY_REMINDER = 'weeklyReminder';
/** The name that this channel shows in the system's settings. */
export const SPECIAL_MESSAGE = 'specialMessage';
export const VANTU_DISPLAY_NAME = 'Vantu';

export const CUSTOM_TITLE_STYLE_PADDING_RIGHT = 15;
export const NORMAL_TITLE_STYLE_PADDING_RIGHT = 25;
export const CLOSE_BUTTON_PADDING = 12;

/** Windows up to this height get the compact spacing of the reminder pickers. */
export const SMALL_SCREEN_DEVICE_HEIGHT = 700;

/** What the learner is about to quit; picks the texts of the question. */
export const ModalType = {
  FLASHFLIP: 'flashFlip',
  EXAM: 'exam',
  LESSON: 'lesson',
  EXERCISE: 'exercise',
} as const;
export type ModalType = (typeof ModalType)[keyof typeof ModalType];

export const InputType = {GENERAL: 'general', PASSWORD: 'password'} as const;
export type InputType = (typeof InputType)[keyof typeof InputType];
