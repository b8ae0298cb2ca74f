/** Key of the flag of each day in the weekday picker. */
export const IS_SELECTED = 'isSelected';
/** Id of the Android notification channel of reminders. On iPhones Expo can't group them by it. */
export const WEEKLY_REMINDER = 'weeklyReminder';
/** The name that this channel shows in the system's settings. */
export const SPECIAL_MESSAGE = 'specialMessage';
/** The title of a reminder that has none of its own. */
export const VANTU_DISPLAY_NAME = 'Vantu';

/** Windows up to this height get the compact spacing of the pickers. */
export const SMALL_SCREEN_DEVICE_HEIGHT = 700;
