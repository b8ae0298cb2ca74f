import type {DateKey} from './dateKeys';

/** A streak saver keeps the streak alive on a day without a lesson. */
export type StreakSaver = {
  /** Days on which one did. */
  appliedDates: DateKey[];
  earnedDates: DateKey[];
  /** How many the learner holds now. */
  earnedStreakSaver: number;
  realConsecutiveDays: number;
};

/** It takes one saver for each missed day; with fewer the streak ends. */
export const isStreakSaved = (missedDays: number, savers: number): boolean => missedDays <= savers;

/** A new learner already holds one. */
export const DEFAULT_STREAK_SAVER: Readonly<StreakSaver> = {
  appliedDates: [],
  earnedDates: [],
  earnedStreakSaver: 1,
  realConsecutiveDays: 7,
};
