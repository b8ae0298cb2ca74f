import type {ChallengeConfig} from '@/config/remote/challengeConfig';
import {addDaysToDateKey, type DateKey} from '@/lib/dateKeys';

const includes = (languages: string[] | undefined, code: string) =>
  !languages?.length || languages.includes(code);

/** Whether a challenge is for learners of these languages. */
export const isInChallengeAudience = (
  {nativeLanguages, targetLanguages}: ChallengeConfig,
  native: string,
  target: string,
): boolean => includes(nativeLanguages, native) && includes(targetLanguages, target);

/** A run accepted on the last day needs the days after it. */
export const isChallengeEventOver = (
  {acceptanceEndDate, durationDays}: ChallengeConfig,
  today: DateKey,
): boolean => today > addDaysToDateKey(acceptanceEndDate, durationDays - 1);
