import {z} from 'zod';
import type {
  AchievementRecord,
  Fields,
  StreakActivity,
  StreakData,
  Streaks,
  UserProfile,
} from '@/backend/sdk/wire';
import {type DateKey, toLocalDateKeyUTC} from '@/lib/dateKeys';
import {DEFAULT_STREAK_SAVER, type StreakSaver} from '@/lib/streakSaver';
import {getMilestoneReward, type StreakMilestoneReward} from '@/progress/streak/streakMilestones';
import type {JsonObject} from '../data/documents';
import type {Learners} from '../learners/learners';
import {fromOlderStreak} from '../learners/olderStreak';
import {readChecklist, writeChecklist} from '../learners/onboardingChecklist';
import {bringUpToDate, NO_STREAK, readStreaks, recordDay} from '../learners/streakRules';
import type {Service} from './service';

const MINUTE_MS = 60_000;
const LAST_ACTIVITY = ['private', 'lastStreakActivity'] as const;
/** The days for which the streak was brought up to date: a lesson that arrives late has them judged anew. */
const CHECKS = ['private', 'streakChecks'] as const;
const MOST_CHECKS = 30;

const dateKey = z.iso.date();
const dateKeys = z.array(dateKey);
const timezone = z.string().refine(isTimezone, 'is no time zone');
const count = z.number().int().min(0);
const streakSaver = z.object({
  appliedDates: dateKeys.default([]),
  earnedDates: dateKeys.default([]),
  earnedStreakSaver: count,
  realConsecutiveDays: count,
} satisfies Fields<StreakSaver>);

/** Operations of the streak that devices count themselves: the profile takes the fields as given. */
const FIELDS = {
  updateUserCurrentStreak: {currentStreak: count},
  updateUserLastDayPlayed: {dateLastPlayed: z.number()},
  updateUserLongestStreak: {longestStreak: count},
  updateUserStreakRecords: {streakRecords: dateKeys},
  updateUserStreakSaver: {streakSaver},
  updateUserEarnedStreakSaver: {streakSaver},
} satisfies Record<string, Fields<Partial<UserProfile>>>;

const SAVER_FIELDS = {
  updateStreakSaverAppliedDates: {appliedDates: dateKeys},
  updateStreakSaverEarnedDates: {earnedDates: dateKeys},
  updateUserRealConsecutiveDays: {realConsecutiveDays: count},
} satisfies Record<string, Fields<Partial<StreakSaver>>>;

const achievement = z.object({
  name: z.string(),
  earned: z.boolean(),
} satisfies Fields<AchievementRecord>);

const streakData = z.object({
  currentStreak: count,
  dateLastPlayed: z.number(),
  streakRecords: dateKeys,
  streakSaver,
  streakChallenge: z.record(z.string(), z.json()).optional(),
  longestStreak: count.optional(),
} satisfies Fields<StreakData>);

/** The points that a milestone brought, if this is the learner's last activity. */
export function readRewardPoints(
  learners: Learners,
  uid: string,
  finishedAtUtc?: number,
): number | undefined {
  const last = learners.read(uid, ...LAST_ACTIVITY);
  return last.finishedAtUtc === finishedAtUtc ? (last.rewardPoints as number) : undefined;
}

export function serveStreak(
  service: Service,
  learners: Learners,
  maximumSavers: () => number,
): void {
  const change = (uid: string, fields: Partial<UserProfile>) =>
    learners.change(uid, 'profile', fields);
  const profileOf = (uid: string) => learners.document(uid).profile;

  /** Who learned before this service existed starts with the days that their devices counted. */
  function streaksOf(uid: string): Streaks {
    const profile = profileOf(uid);
    const stored = profile.streaks;
    return stored ? readStreaks(stored) : (fromOlderStreak(profile) ?? NO_STREAK);
  }

  const checkedOn = (uid: string) => (learners.read(uid, ...CHECKS).days ?? []) as DateKey[];

  function save(uid: string, streaks: Streaks): void {
    change(uid, {streaks});
  }

  service.post(
    'recordStreakActivity',
    z.object({
      dateKey,
      finishedAtUtc: z.number(),
      timezone,
      enableMilestones: z.boolean().default(false),
    } satisfies Fields<Partial<StreakActivity>>),
    ({uid, body}) => {
      // A device that got no answer asks again; the reward must not be lost with the first answer.
      const last = learners.read(uid, ...LAST_ACTIVITY);
      if (last.finishedAtUtc === body.finishedAtUtc) return last.reply;
      const day = {dateKey: body.dateKey, finishedAt: body.finishedAtUtc};
      const before = streaksOf(uid);
      const recorded = recordDay(before, day, maximumSavers(), checkedOn(uid));
      // A late day may leave the streak on a milestone whose reward was given already.
      const isLonger = recorded.streaks.currentStreak > before.currentStreak;
      const milestone =
        body.enableMilestones && isLonger
          ? getMilestoneReward(recorded.streaks.currentStreak, uid)
          : null;
      const boosterExpiresAtUtc = burstEnd(milestone);
      const streaks = applyReward(recorded.streaks, milestone, boosterExpiresAtUtc);
      save(uid, streaks);
      const reply = {
        currentStreak: streaks.currentStreak,
        didEarnStreakSaver: recorded.didEarnStreakSaver,
        earnedStreakSaverAfter: streaks.streakSaver.earnedStreakSaver,
        milestoneHit: milestone && {...milestone, boosterExpiresAtUtc},
      };
      const rewardPoints = milestone?.reward.bananaPoints ?? 0;
      const activity = {finishedAtUtc: body.finishedAtUtc, reply, rewardPoints};
      learners.write(uid, activity as unknown as JsonObject, ...LAST_ACTIVITY);
      return reply;
    },
  );

  service.post('syncStreakState', z.object({timezone, clientNowUtc: z.number()}), ({uid, body}) => {
    const before = streaksOf(uid);
    const today = toLocalDateKeyUTC(body.clientNowUtc, body.timezone);
    const {streaks, lostStreak} = bringUpToDate(before, today);
    if (streaks !== before) save(uid, streaks);
    const checks = checkedOn(uid);
    if (!checks.includes(today)) {
      learners.write(uid, {days: [...checks, today].slice(-MOST_CHECKS)}, ...CHECKS);
    }
    return {streakReset: lostStreak === null ? null : {lastStreak: lostStreak}};
  });

  service.post('checkMigrationStatus', z.object({}), ({uid}) => {
    const profile = profileOf(uid);
    const migrated = profile.streaks !== undefined;
    return {migrated, shouldMigrate: !migrated && fromOlderStreak(profile) !== null};
  });
  service.post('triggerUserMigration', z.object({timezone}), ({uid}) => {
    const older = profileOf(uid).streaks === undefined && fromOlderStreak(profileOf(uid));
    if (!older) {
      return {success: true, migratedMonths: 0, migratedRecords: 0, reason: 'Nothing to migrate'};
    }
    save(uid, older);
    const months = new Set(older.streakRecords.map(date => date.slice(0, 7)));
    return {
      success: true,
      migratedMonths: months.size,
      migratedRecords: older.streakRecords.length,
      reason: '',
    };
  });

  service.post('batchUpdateStreakData', z.object({streakData}), ({uid, body}) =>
    change(uid, body.streakData),
  );
  service.post(
    'updateAchievements',
    z.object({achievements: z.array(achievement).min(1)}),
    ({uid, body: {achievements}}) => {
      // Another device may have earned others meanwhile.
      const stored = (profileOf(uid).achievements ?? []) as typeof achievements;
      const earned = new Map(stored.map(({name, earned}) => [name, earned]));
      for (const {name, earned: isEarned} of achievements) {
        earned.set(name, isEarned || earned.get(name) === true);
      }
      change(uid, {achievements: [...earned].map(([name, earned]) => ({name, earned}))});
    },
  );
  for (const [operation, fields] of Object.entries(FIELDS)) {
    service.post(operation, z.object(fields), ({uid, body}) => change(uid, body));
  }
  for (const [operation, fields] of Object.entries(SAVER_FIELDS)) {
    service.post(operation, z.object(fields), ({uid, body}) => {
      const known = profileOf(uid).streakSaver ?? DEFAULT_STREAK_SAVER;
      change(uid, {streakSaver: {...known, ...body}});
    });
  }

  service.post(
    'grantChecklistStreakSaver',
    z.object({dateKey, timezone: timezone.optional()}),
    ({uid, body}) => {
      const checklist = readChecklist(learners, uid);
      if (checklist.isSaverGranted) return; // one for each learner, however often it is sent
      writeChecklist(learners, uid, {...checklist, isSaverGranted: true});
      const streaks = streaksOf(uid);
      const saver = streaks.streakSaver;
      save(uid, {
        ...streaks,
        streakSaver: {
          ...saver,
          earnedStreakSaver: saver.earnedStreakSaver + 1,
          earnedDates: [...saver.earnedDates, body.dateKey],
        },
      });
    },
  );
}

function burstEnd(milestone: StreakMilestoneReward | null): number | undefined {
  const burst = milestone?.reward.bpBurst;
  return burst && Date.now() + burst.durationMinutes * MINUTE_MS;
}

/** Points are left out: the device sends them with the lesson's own. */
function applyReward(
  streaks: Streaks,
  milestone: StreakMilestoneReward | null,
  expiresAtUtc: number | undefined,
): Streaks {
  if (!milestone) return streaks;
  const {streakSavers = 0, bpBurst} = milestone.reward;
  const {streakSaver} = streaks;
  return {
    ...streaks,
    streakSaver: {...streakSaver, earnedStreakSaver: streakSaver.earnedStreakSaver + streakSavers},
    ...(bpBurst && expiresAtUtc
      ? {activeBpBurst: {multiplier: bpBurst.multiplier, expiresAtUtc}}
      : {}),
  };
}

function isTimezone(name: string): boolean {
  try {
    new Intl.DateTimeFormat('en', {timeZone: name});
    return true;
  } catch {
    return false;
  }
}
