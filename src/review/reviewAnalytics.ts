/** The most units that one flashcard review covers. */
export const MAX_SELECTED_FLASHCARD_UNITS = 3;

/** Values that the events of reviews carry. */
export const REVIEW_ANALYTICS = {
  REVIEW_TYPE: {
    FLASHCARD_FLIP: 'flashcard_flip',
    REVIEW_EXAM: 'review_exam',
    TERMS_TO_PRACTICE: 'terms_to_practice',
    VOCABULARY: 'vocab_review',
  },
  SETTING: {SEQUENTIAL: 'sequential', SHUFFLED: 'shuffled'},
} as const;
