import type {JsonObject} from '../data/documents';
import type {Learners} from './learners';

const PLACE = ['private', 'onboardingChecklist'] as const;
const NO_STEPS = {
  firstLesson: false,
  flashcards: false,
  learn8Words: false,
  saveFavorite: false,
  streak3Days: false,
  unitExam: false,
};
/** Every vocabulary lesson teaches at least four words, so two of them make eight. */
const LESSONS_FOR_8_WORDS = 2;

export interface Checklist {
  steps: typeof NO_STEPS;
  /** Milliseconds since 1970; 0 while it has not started. */
  createdAt: number;
  isRewardClaimed: boolean;
  isSaverGranted: boolean;
  vocabularyLessons: string[];
}

export function readChecklist(learners: Learners, uid: string): Checklist {
  const stored = learners.read(uid, ...PLACE) as unknown as Partial<Checklist>;
  return {
    createdAt: 0,
    isRewardClaimed: false,
    isSaverGranted: false,
    vocabularyLessons: [],
    ...stored,
    steps: {...NO_STEPS, ...stored.steps},
  };
}

export function writeChecklist(learners: Learners, uid: string, checklist: Checklist): void {
  learners.write(uid, checklist as unknown as JsonObject, ...PLACE);
}

export function recordLesson(
  learners: Learners,
  uid: string,
  lesson: {key: string; isFirstLesson: boolean; teachesWords: boolean},
): void {
  const checklist = readChecklist(learners, uid);
  const vocabularyLessons = lesson.teachesWords
    ? [...new Set([...checklist.vocabularyLessons, lesson.key])]
    : checklist.vocabularyLessons;
  const {firstLesson, learn8Words} = checklist.steps;
  writeChecklist(learners, uid, {
    ...checklist,
    vocabularyLessons,
    steps: {
      ...checklist.steps,
      firstLesson: firstLesson || lesson.isFirstLesson,
      learn8Words: learn8Words || vocabularyLessons.length >= LESSONS_FOR_8_WORDS,
    },
  });
}
