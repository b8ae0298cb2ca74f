/** The language of what a course lacks in the learner's own. */
export const ENGLISH_LANGUAGE_CODE = 'en';

/** The positions of the files of a unit wherever they come as a list. */
export const CONTENT_INDEXES = Object.freeze({
  TARGET_WORDS: 0,
  TARGET_SENTENCES: 1,
  TARGET_DIALOGUES: 2,
  TARGET_WRITTEN_NUMBERS: 3,
  NATIVE_WORDS: 4,
  NATIVE_SENTENCES: 5,
  NATIVE_DIALOGUES: 6,
  NATIVE_WRITTEN_NUMBERS: 7,
  UNIT_SOUNDS: 8,
  CHARACTER_SOUNDS: 9,
  UNIT_CHARACTER: 10,
});

/** The same for a unit of the unique course. */
export const COURSE_INDEXES = Object.freeze({
  IMAGE: 0,
  NATIVE_DIALOGUES: 1,
  NATIVE_SENTENCES: 2,
  NATIVE_WORDS: 3,
  TARGET_DIALOGUES: 4,
  TARGET_SENTENCES: 5,
  TARGET_WORDS: 6,
  UNIT_SOUNDS: 7,
});

/** Answers to the question about tracking after which nobody has to be asked any more. */
export const AUTHORIZED = 'authorized';
export const UNAVAILABLE = 'unavailable';

/** A text, as results carry it. */
export const MAX_SPEAKING_GAME_SCORE = '100';

/** What the writing game does: plays the strokes, shows a guide, lets the learner draw. */
export const PLAY_ANIMATION = 'animation';
export const SHOW_GUIDE = 'guide';
export const WRITING_MODE = 'writing';
/** Failed drawings of one character before the writing game helps. */
export const DRAW_FAIL_LIMIT = 3;

/** Names of the entries of an error report. */
export const WORDPRESS_SLUG = 'Wordpress Slug';
export const WORD_ID = 'Word ID';
export const SENTENCE_ID = 'Sentence ID';

/** How a lesson, an exam or a note ended. */
export const RESULT_MODE = {
  NONE: 'none',
  LESSON_COMPLETED: 'lesson-completed',
  EXAM_SUCCESS: 'exam-success',
  EXAM_FAIL: 'exam-fail',
  CULTURE_NOTE_COMPLETED: 'culture-note-completed',
  GRAMMAR_LESSON_COMPLETED: 'grammar-lesson-completed',
} as const;
export type ResultMode = (typeof RESULT_MODE)[keyof typeof RESULT_MODE];
export const {LESSON_COMPLETED, EXAM_SUCCESS, EXAM_FAIL} = RESULT_MODE;
