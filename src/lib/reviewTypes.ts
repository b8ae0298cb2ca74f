/** What can be reviewed; the texts are parameters of routes and keys of titles. */
export const REVIEW = {
  CONVERSATION: 'conversation',
  CULTURE_NOTE: 'culture_note',
  FLASHCARD: 'flashcard',
  GRAMMAR: 'grammar',
  GRAMMAR_GYM: 'grammar_gym',
  TERMS_TO_PRACTICE: 'terms_to_practice',
  VOCABULARY: 'vocab',
} as const;
export type ReviewType = (typeof REVIEW)[keyof typeof REVIEW];

/** The saved words open when the content of this many units is on the device, or of all theirs. */
export const MAX_FAVORITE_UNITS_TO_SHOW = 5;
