import type {DateKey} from '@/lib/dateKeys';
import type {GameSignals} from '../lessonSignals';

export type LessonCompletionInfo = {
  /** For analytics; empty for activities that log no completed lesson. */
  lessonName: string;
  /** The unit exam was passed. */
  isModeExamSuccess: boolean;
  /** 0 to 100. */
  currentFluency: number;
  usedLanguageIds: string[];
  /** "0103": unit and lesson code of each lesson with crowns. */
  completedUnitLessonIds: string[];
  streakRecords: DateKey[];
  /** Milliseconds; left out when that was just now. */
  finishedAtUtc?: number;
};

/** What the learner has finished: a lesson, an exam, a note, a dialogue, a review or a workout. */
export type CompletedActivity = {
  /** Says that two recordings are of the same activity, which then counts once. */
  attemptId: string;
  info: LessonCompletionInfo;
  addedPoints: number;
  addedCoins: number;
  wrongAnswers: number;
  /** Null beside the units: reviews and workouts. */
  unit: number | null;
  /** The lesson code. */
  lesson: number | null;
  /** Passed or failed. */
  isExam: boolean;
  isWritingGame: boolean;
  isUniqueCourse?: boolean;
  chatbotId: number | null;
  signals?: GameSignals[] | null;
  recommended?: boolean;
  extraCompleteProperties?: Record<string, unknown>;
  /** Called last, once the store has all of it. */
  onDone?: () => void;
};
