/**
 * What the learner is doing: the kind of a session, of a node on the course path, of one step in a session, or how a
 * session ended. The texts leave the app in analytics and deep links, and the codes are the keys of the crown maps on
 * the backend, so neither may change.
 */
export const GAME_TYPES = {
  ANIMATION: 'animation',
  CHATBOT: 'chatbot',
  CULTURE_NOTE: 'culture_note',
  DIALOGUE: 'dialogue',
  DIALOGUE_GAME: 'dialogue_game',
  EXAM: 'exam',
  FLASHCARD: 'flashcard',
  FLASHCARD_FLIP: 'flashcard_flip',
  FLASHCARD_REVIEW: 'flashcard_review',
  GRAMMAR: 'grammar',
  GRAMMAR_GYM: 'grammar_gym',
  LESSON: 'lesson',
  LISTENING: 'listening',
  MATCHING: 'matching',
  MODAL: 'modal',
  QUIZ: 'quiz',
  REVERSE_SORTING: 'reverse_sorting',
  REVIEW_EXAM: 'review-exam',
  SORTING: 'sorting',
  SPEAKING: 'speaking',
  TERMS_TO_PRACTICE: 'terms_to_practice',
  TEST: 'test',
  TRANSLATION: 'translation',
  TRIAL: 'trial',
  TUTORIAL: 'tutorial',
  WRITING: 'writing',
} as const;

export const GAME_TYPE_LESSON = GAME_TYPES.LESSON;
export const GAME_TYPE_EXAM = GAME_TYPES.EXAM;
export const GAME_TYPE_REVIEW_EXAM = GAME_TYPES.REVIEW_EXAM;
export const GAME_TYPE_GRAMMAR = GAME_TYPES.GRAMMAR;
export const GAME_TYPE_WRITING = GAME_TYPES.WRITING;
export const GAME_TYPE_SPEAKING = GAME_TYPES.SPEAKING;
export const GAME_TYPE_TUTORIAL = GAME_TYPES.TUTORIAL;
export const GAME_TYPE_CHATBOT = GAME_TYPES.CHATBOT;
export const GAME_TYPE_TRIAL = GAME_TYPES.TRIAL;
export const GAME_TYPE_CULTURE_NOTE = GAME_TYPES.CULTURE_NOTE;
export const GAME_TYPE_FLASHCARD_REVIEW = GAME_TYPES.FLASHCARD_REVIEW;
export const GAME_TYPE_TERMS_TO_PRACTICE = GAME_TYPES.TERMS_TO_PRACTICE;
export const GAME_TYPE_GRAMMAR_GYM = GAME_TYPES.GRAMMAR_GYM;
/** A node of the course path only; it has no lesson code. */
export const GAME_TYPE_AI_TUTOR = 'ai_tutor';
export const CONVERSATION_GAME_TYPE_ANIMATION = GAME_TYPES.ANIMATION;
export const CONVERSATION_GAME_TYPE_TEST = GAME_TYPES.TEST;

export type GameType = (typeof GAME_TYPES)[keyof typeof GAME_TYPES] | typeof GAME_TYPE_AI_TUTOR;

export const VOCABULARY_LESSON_CODES: readonly number[] = [1, 2, 3, 4];
export const GAME_SPEAKING_CODE = 5;
export const GAME_WRITING_CODE = 6;
export const GAME_EXAM_CODE = 7;
export const GAME_GRAMMAR_CODE = 8;
export const GAME_CULTURE_NOTE = 9;
export const GAME_FLASHCARD_CODE = 10;
export const GAME_GRAMMAR_GYM_CODE = 11;

/** Vocabulary lessons are missing on purpose: their code is the number of the lesson. */
export const LESSON_CODE_BY_GAME_TYPE: Readonly<Partial<Record<string, number>>> = {
  [GAME_TYPES.SPEAKING]: GAME_SPEAKING_CODE,
  [GAME_TYPES.WRITING]: GAME_WRITING_CODE,
  [GAME_TYPES.EXAM]: GAME_EXAM_CODE,
  [GAME_TYPES.GRAMMAR]: GAME_GRAMMAR_CODE,
  [GAME_TYPES.CULTURE_NOTE]: GAME_CULTURE_NOTE,
  [GAME_TYPES.FLASHCARD_REVIEW]: GAME_FLASHCARD_CODE,
  [GAME_TYPES.GRAMMAR_GYM]: GAME_GRAMMAR_GYM_CODE,
};

/** Islands beside the course path; none of them is ever the recommended next lesson. */
export const OFF_PATH_GAME_TYPES: ReadonlySet<string> = new Set([
  GAME_TYPES.CULTURE_NOTE,
  GAME_TYPES.FLASHCARD_REVIEW,
  GAME_TYPES.GRAMMAR_GYM,
  GAME_TYPE_AI_TUTOR,
]);

/** Their content is not kept on the device, or the answers are judged elsewhere. */
export const INTERNET_ONLY_GAME_TYPES: ReadonlySet<string> = new Set([
  GAME_TYPES.SPEAKING,
  GAME_TYPES.GRAMMAR,
  GAME_TYPES.CULTURE_NOTE,
]);

/** Numbers: turn the key of a crown map into a number before asking. */
export const OFF_PATH_LESSON_CODES: ReadonlySet<number> = new Set(
  [...OFF_PATH_GAME_TYPES].flatMap(gameType => LESSON_CODE_BY_GAME_TYPE[gameType] ?? []),
);

/** Steps whose right answers count towards the score. */
export const SCORED_GAME_IDS: ReadonlySet<string> = new Set([
  GAME_TYPES.QUIZ,
  GAME_TYPES.SORTING,
  GAME_TYPES.TRANSLATION,
  GAME_TYPES.DIALOGUE_GAME,
  GAME_TYPES.LISTENING,
  GAME_TYPES.WRITING,
  GAME_TYPES.SPEAKING,
]);

/** How many items a speaking session draws. */
export const NUMBER_OF_SPEAKING_GAMES = 7;
