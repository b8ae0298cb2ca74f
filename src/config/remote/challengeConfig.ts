import {createSelector} from '@reduxjs/toolkit';
import {z} from 'zod';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {selectRemoteConfig} from './selectors';

/** A calendar date as "YYYY-MM-DD"; because of the fixed width, text order is calendar order. */
export const DateKeySchema = z
  .string()
  .regex(/^\d{4}-\d{2}-\d{2}$/, 'Expected a YYYY-MM-DD date key')
  .refine(isCalendarDate, 'Expected a real calendar date');

function isCalendarDate(dateKey: string): boolean {
  const date = new Date(`${dateKey}T00:00:00Z`);
  // A day that its month lacks either gives no date or rolls into the next month.
  return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(dateKey);
}

/** The current challenge, as the remote configuration sets it. */
export const LearnALanguageChallengeConfigSchema = z
  .object({
    id: z.string().min(1),
    enabled: z.boolean(),
    acceptanceStartDate: DateKeySchema,
    acceptanceEndDate: DateKeySchema,
    durationDays: z.number().int().positive(),
    /** Absent or empty: learners of every native language. */
    nativeLanguages: z.array(z.string()).optional(),
    /** Absent or empty: learners of every target language. */
    targetLanguages: z.array(z.string()).optional(),
  })
  .refine(
    config => config.acceptanceStartDate <= config.acceptanceEndDate,
    'acceptanceStartDate must not be after acceptanceEndDate',
  );

export type ChallengeConfig = z.infer<typeof LearnALanguageChallengeConfigSchema>;

/** The current challenge; an invalid remote value gives the built-in one. */
export const selectLearnALanguageChallengeConfig = createSelector(
  selectRemoteConfig,
  (remoteConfigs): ChallengeConfig => {
    const parsed = LearnALanguageChallengeConfigSchema.safeParse(
      remoteConfigs.learnALanguageChallengeConfig,
    );
    return parsed.success ? parsed.data : REMOTE_CONFIG_DEFAULTS.learnALanguageChallengeConfig;
  },
);
