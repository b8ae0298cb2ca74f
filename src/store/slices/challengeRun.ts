import type {ChallengeConfig} from '@/config/remote/challengeConfig';
import {addDaysToDateKey, getTodayDateKey, isValidDateKey} from '@/lib/dateKeys';
import type {BackendStreaks} from './currentStreak';

export const LEARN_A_LANGUAGE_CHALLENGE_ID = 'learn_a_language_challenge';
export const DEFAULT_CHALLENGE_DURATION_DAYS = 7;

/** One learner's run of one challenge. Completed and failed are final. */
export type ChallengeRun = {
  challengeId: string;
  accepted: boolean;
  /** Epoch milliseconds. */
  acceptedAt: number | null;
  /** Day 1 of the run. */
  acceptedDateKey: string | null;
  durationDays: number;
  /** How many consecutive days have been counted. */
  currentDay: number;
  lastCountedDate: string | null;
  completed: boolean;
  completedAt: number | null;
  failed: boolean;
  inviteShown: boolean;
  rewardRevealShown: boolean;
  avatarGranted: boolean;
  completionLogged: boolean;
  newAvatarHintStep: number;
  newAvatarInteracted: boolean;
};

/** What the learner's profile actions say about the days learned. */
export type StreakFacts = {
  streakRecords?: string[];
  streakSaver?: {appliedDates?: string[]} | null;
  streaks?: BackendStreaks | null;
};

export const createDefaultChallengeUserState = (
  challengeId = LEARN_A_LANGUAGE_CHALLENGE_ID,
): ChallengeRun => ({
  challengeId,
  accepted: false,
  acceptedAt: null,
  acceptedDateKey: null,
  durationDays: DEFAULT_CHALLENGE_DURATION_DAYS,
  currentDay: 0,
  lastCountedDate: null,
  completed: false,
  completedAt: null,
  failed: false,
  inviteShown: false,
  rewardRevealShown: false,
  avatarGranted: false,
  completionLogged: false,
  newAvatarHintStep: 0,
  newAvatarInteracted: false,
});

export const isRunInFlight = (run: ChallengeRun | null | undefined): run is ChallengeRun =>
  Boolean(run?.accepted && !run.completed && !run.failed);

export const isWithinAcceptanceWindow = (
  config: ChallengeConfig | null | undefined,
  dateKey: string,
): boolean =>
  config != null &&
  isValidDateKey(dateKey) &&
  config.acceptanceStartDate <= dateKey &&
  dateKey <= config.acceptanceEndDate;

export const hasStreakFacts = (payload: StreakFacts | null | undefined): payload is StreakFacts =>
  Boolean(payload?.streaks || payload?.streakRecords || payload?.streakSaver);

/** The days learned or kept by a streak saver. What the backend says wins, even when it is empty. */
export function getCoveredDateSet(facts: StreakFacts): Set<string> {
  const learned = facts.streaks?.streakRecords ?? facts.streakRecords ?? [];
  const saved = facts.streaks?.streakSaver?.appliedDates ?? facts.streakSaver?.appliedDates ?? [];
  return new Set([...learned, ...saved].filter(isValidDateKey));
}

/**
 * Counts the days that follow each other without a gap from the day of acceptance. A missed day fails the run, unless
 * `allowFailure` is false because what we know of the streak may be out of date.
 */
export function advanceChallenge(
  run: ChallengeRun,
  coveredDates: ReadonlySet<string>,
  todayKey = getTodayDateKey(),
  {allowFailure = true, nowMs = Date.now()} = {},
): ChallengeRun {
  if (!isRunInFlight(run) || !run.acceptedDateKey) {
    return run;
  }
  const next = {...run};
  for (let day = 0; day < run.durationDays; day++) {
    const date = addDaysToDateKey(run.acceptedDateKey, day);
    if (date > todayKey) {
      break;
    }
    if (next.lastCountedDate && date <= next.lastCountedDate) {
      continue;
    }
    if (!coveredDates.has(date)) {
      next.failed = date < todayKey && allowFailure;
      break;
    }
    next.currentDay += 1;
    next.lastCountedDate = date;
    if (next.currentDay >= next.durationDays) {
      next.completed = true;
      next.completedAt = nowMs;
      break;
    }
  }
  return next;
}
