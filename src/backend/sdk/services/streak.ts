/*
 * Sends streak days, streak savers and badges, and asks the backend for its own streak state.
 * Plain streak writes protect nothing, so readings don't wait for them and may overwrite what the
 * device shows. Badges and recorded activities do protect something, and an activity also hands
 * its reply back. The migration calls and the sync go out as reads, past the queue.
 */
import type {StreakSaver} from '@/lib/streakSaver';
import {
  type AchievementRecord,
  type BadgeName,
  isKnownBadge,
  type MigrationReply,
  type MigrationStatus,
  SERVICE_NAMES,
  type StreakActivity,
  type StreakActivityReply,
  type StreakData,
  type StreakStateReply,
  type UserProfile,
} from '../wire';
import {BaseService} from './base';

/** The backend counts streaks, too, and its count holds: what a device has counted protects nothing. */
export class StreakService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.STREAK;

  /**
   * Unlike the helper of the same name for profile and settings, this one derives no places and
   * doesn't mark the write as whole. The type still holds the keys to the names of profile fields.
   */
  private set(method: string, fields: Partial<UserProfile>, version?: string) {
    return this.write(method, fields, [], version);
  }

  /**
   * Being async, it turns both checks into a rejected promise; nothing is thrown at the call
   * itself.
   */
  async updateAchievements(achievements: AchievementRecord<BadgeName>[], version?: string) {
    // As a whole write, an empty list would count as making an older, fuller one needless.
    if (achievements.length === 0) {
      throw new Error('At least one achievement must be provided');
    }
    // One unknown name turns down the whole list before any of it is sent or queued.
    if (!achievements.every(isKnownBadge)) {
      throw new Error('Invalid achievement name provided');
    }
    // Each list has all badges, and they only grow.
    await this.replace('updateAchievements', {achievements}, ['profile.achievements'], version);
  }

  updateUserCurrentStreak(currentStreak: number, version?: string) {
    return this.set('updateUserCurrentStreak', {currentStreak}, version);
  }

  /** Seconds since 1970. */
  updateUserLastDayPlayed(dateLastPlayed: number, version?: string) {
    return this.set('updateUserLastDayPlayed', {dateLastPlayed}, version);
  }

  updateUserLongestStreak(longestStreak: number, version?: string) {
    return this.set('updateUserLongestStreak', {longestStreak}, version);
  }

  updateUserStreakRecords(streakRecords: string[], version?: string) {
    return this.set('updateUserStreakRecords', {streakRecords}, version);
  }

  updateUserEarnedStreakSaver(streakSaver: StreakSaver, version?: string) {
    return this.set('updateUserEarnedStreakSaver', {streakSaver}, version);
  }

  grantChecklistStreakSaver(dateKey: string, timezone?: string, version?: string) {
    // A missing or empty timezone leaves the key out of the body.
    const grant = timezone ? {dateKey, timezone} : {dateKey};
    return this.write('grantChecklistStreakSaver', grant, [], version);
  }

  updateStreakSaverAppliedDates(appliedDates: string[], version?: string) {
    return this.write('updateStreakSaverAppliedDates', {appliedDates}, [], version);
  }

  updateUserRealConsecutiveDays(realConsecutiveDays: number, version?: string) {
    return this.write('updateUserRealConsecutiveDays', {realConsecutiveDays}, [], version);
  }

  updateUserStreakSaver(streakSaver: StreakSaver, version?: string) {
    return this.set('updateUserStreakSaver', {streakSaver}, version);
  }

  updateStreakSaverEarnedDates(earnedDates: string[], version?: string) {
    return this.write('updateStreakSaverEarnedDates', {earnedDates}, [], version);
  }

  batchUpdateStreakData(streakData: StreakData, version?: string) {
    // The data stays nested under its own key, where the single setters send their field at the
    // top.
    return this.write('batchUpdateStreakData', {streakData}, [], version);
  }

  /** Nothing when the activity waits in the queue. */
  async recordStreakActivity(activity: StreakActivity, version?: string) {
    const method = 'recordStreakActivity';
    // The one write here that readings wait for: "progress" is an awaited part, and the activity
    // may change it.
    const meaning = {protects: ['progress']} as const;
    // Called directly because write gives no result, and the backend's reply is wanted here.
    const reply = await this.executeWithOfflineSupport(method, activity, meaning, () =>
      this.request<StreakActivityReply>(method, activity, version),
    );
    // A queued activity gives an empty object, so data is undefined and becomes null. A reply
    // without data looks the same to the caller.
    return reply.data ?? null;
  }

  // These three are never queued: a failure reaches the caller.

  checkMigrationStatus(version?: string) {
    return this.read<MigrationStatus>('checkMigrationStatus', {}, version);
  }

  /**
   * Starts something on the backend, yet goes through read, which skips the queue and gives the
   * reply's data.
   */
  triggerUserMigration(timezone: string, version?: string) {
    return this.read<MigrationReply>('triggerUserMigration', {timezone}, version);
  }

  async syncStreakState(timezone: string, clientNowUtc: number, version?: string) {
    const now = {timezone, clientNowUtc};
    const data = await this.read<StreakStateReply>('syncStreakState', now, version);
    // Callers get null, not undefined, when the reply has no data.
    return data ?? null;
  }
}
