/** Last parts of the bundle ids that tell the editions apart; see `getAppLanguage`. */
export const UNIVERSAL = 'universal';
export const THAI_LANGUAGE = 'thai';
export const VANTU = 'vantu';
export const SCREENSHOTS = 'screenshots';

export const THAI_LANGUAGE_CODE = 'th';
/** The native language of learners whose own is not offered. */
export const DEFAULT_LANGUAGE_CODE = 'en';
export const AI_TUTOR_FEATURE = 'ai_tutor';

/** Device languages that can become the native language. A region, as in "zh-TW", is dropped before the test. */
export const AVAILABLE_LOCALES: readonly string[] =
  'th fil vi km sr lt ja ko zh de en it fr es ru ms ar no nl el ne hu pt sk sw ur cs hi in tr fi hr ro da bg bn pl fa ka te ta my mn af sv he ml pu et yue kn lv sl sq bs uk hy ga lo mr'.split(
    ' ',
  );

/** Names of fields that lists and drawing code share. */
export const KEY_ID = 'id';
export const KEY_IMAGE = 'image';
export const KEY_IS_SELECTED = 'isSelected';
export const KEY_NAME = 'lang';
/** The entry of the avatar list that opens the image picker. */
export const IMAGE_PICKER_ID = 1;
export const NUMBER_ONE = 1;
export const TRANSPARENT = 'transparent';
