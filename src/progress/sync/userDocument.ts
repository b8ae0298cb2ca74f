import {z} from 'zod';
import type {
  AchievementRecord,
  Fields,
  ReminderSchedule,
  Streaks,
  UserDocument,
  UserProfile,
  UserSettings,
} from '@/backend/sdk/wire';
import {isFilledRecord, isPlainRecord} from '@/lib/isPlainRecord';
import type {StreakSaver} from '@/lib/streakSaver';
import {completeAchievements} from '@/store/slices/achievements';
import {completeStreakSaver} from '@/store/slices/streakSaver';
import {field} from './documentField';

// One odd value must not keep the rest from the learner.

const text = z.string().optional().catch(undefined);
const flag = z.boolean().optional().catch(undefined);
const number = z.number().optional().catch(undefined);
const texts = z.array(z.string()).optional().catch(undefined);
const record = z.record(z.string(), z.unknown()).optional().catch(undefined);

const streakSaver = z
  .looseObject({
    appliedDates: texts,
    earnedDates: texts,
    earnedStreakSaver: number,
    realConsecutiveDays: number,
  } satisfies Fields<StreakSaver>)
  .optional()
  .catch(undefined);

const profile = z
  .object({
    achievements: z
      .array(z.object({name: z.string(), earned: z.boolean()} satisfies Fields<AchievementRecord>))
      .catch([]),
    currentStreak: field(z.number(), () => 0),
    dateLastPlayed: number,
    longestStreak: field(z.number(), () => 0),
    name: text,
    orlunePromoShownAt: z.unknown().optional(),
    photoURL: text,
    ratingModalShownAt: z.unknown().optional(),
    streakRecords: field(z.array(z.string()), () => []),
    streakSaver,
    streaks: z
      .looseObject({
        currentStreak: number,
        longestStreak: number,
        dateLastPlayed: number,
        streakRecords: texts,
        streakSaver,
        activeBpBurst: z
          .object({multiplier: z.number(), expiresAtUtc: z.number()} satisfies Fields<
            Streaks['activeBpBurst']
          >)
          .optional()
          .catch(undefined),
      } satisfies Fields<Streaks>)
      .optional()
      .catch(undefined),
    targetLanguage: text,
    usedLanguagesIds: z.array(z.string()).catch([]),
    userInfo: record,
    uuid: field(z.string(), () => ''),
  } satisfies Fields<Partial<UserProfile>>)
  .optional()
  .catch(undefined);

const schema = z.object({
  profile,
  settings: z
    .object({
      isEffectEnabled: flag,
      isKeyboardShortcutEnabled: flag,
      isReminderOn: flag,
      isSoundAutoPlayOn: flag,
      isTranscriptEnabled: flag,
      isWeeklyProgressOn: flag,
      marketingEmail: z
        .object({enabled: z.boolean()} satisfies Fields<Partial<UserSettings['marketingEmail']>>)
        .optional()
        .catch(undefined),
      voiceSpeed: number,
    } satisfies Fields<UserSettings>)
    .catch({}),
  reminders: z
    .object({
      reminderGoal: number,
      reminderTime: z
        .object({hour: z.number(), minute: z.number()} satisfies Fields<
          ReminderSchedule['reminderTime']
        >)
        .optional()
        .catch(undefined),
      weekDays: z
        .array(
          z.object({day: z.string(), isSelected: z.boolean()} satisfies Fields<
            ReminderSchedule['weekDays'][number]
          >),
        )
        .length(7)
        .optional()
        .catch(undefined),
    } satisfies Fields<ReminderSchedule>)
    .optional()
    .catch(undefined),
});

export type LearnerDocument = z.infer<typeof schema>;
type LearnerProfile = NonNullable<LearnerDocument['profile']>;

const EMPTY_PROFILE = profile.parse({}) as LearnerProfile;

/** An answer may be a success and still say nothing: the backend creates a document some time after the sign-up. */
export const hasUserDocument = (answer: unknown): answer is UserDocument =>
  isPlainRecord(answer) &&
  ['profile', 'settings', 'reminders'].some(part => isFilledRecord(answer[part]));

export const readUserDocument = (document: unknown): LearnerDocument =>
  schema.parse(document ?? {});

/** In any language: every lesson makes a streak of at least one day. */
export function hasLearned(document: UserDocument): boolean {
  const {profile} = readUserDocument(document);
  return !!profile?.longestStreak || !!profile?.streaks?.longestStreak;
}

/** The part of the profile that the store's slices take, complete. */
export function profileStats({profile: known}: LearnerDocument, dateLastPlayed: number) {
  const {
    achievements,
    currentStreak,
    longestStreak,
    name,
    photoURL,
    streakRecords,
    streakSaver,
    streaks,
    usedLanguagesIds,
    uuid,
  } = known ?? EMPTY_PROFILE;
  return {
    achievements: completeAchievements(achievements),
    currentStreak,
    dateLastPlayed,
    longestStreak,
    streakRecords,
    streakSaver: completeStreakSaver(streakSaver),
    ...(streaks && {streaks}),
    usedLanguagesIds,
    ...(name && {userName: name}),
    ...(photoURL && {photoURL}),
    uuid,
  };
}
