/** What the strip at the bottom of a step or list is. Not the game type of a lesson. */
export const GameType = {
  GENERIC: 'generic',
  GRAMMAR: 'grammar',
  DIALOG_REVIEW: 'dialog review',
  CULTURE_NOTES: 'culture notes',
  SAVED_LOADING: 'saved loading',
  SAVED_ALL_LOADED: 'saved all loaded',
} as const;
export type BottomKind = (typeof GameType)[keyof typeof GameType];

/** All but the default are names of button variants, too. */
export const BottomNavAnswerFeedbackVariant = {
  DEFAULT: 'default',
  SUCCESS: 'success',
  ERROR: 'error',
  WARNING: 'warning',
} as const;
export type AnswerFeedbackVariant =
  (typeof BottomNavAnswerFeedbackVariant)[keyof typeof BottomNavAnswerFeedbackVariant];
