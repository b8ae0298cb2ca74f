import {
  type Achievement,
  type MigrationReply,
  type MigrationStatus,
  SERVICE_NAMES,
  type StreakActivity,
  type StreakActivityReply,
  type StreakData,
  type StreakStateReply,
} from '../wire';
import {BaseService} from './base';

const ACHIEVEMENT_NAME =
  /^(BeginnerJourney|Fireball|Firework|Comet|Meteor|Lightning|Aurora|Nova|Overachiever|BananaChamp|Royalty|\d+YearAnniversary|\d+Days)$/;

export class StreakService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.STREAK;

  async updateAchievements(achievements: Achievement[]) {
    if (achievements.length === 0) {
      throw new Error('At least one achievement must be provided');
    }
    if (!achievements.every(({name}) => ACHIEVEMENT_NAME.test(name))) {
      throw new Error('Invalid achievement name provided');
    }
    await this.write('updateAchievements', {achievements});
  }

  /** Seconds since 1970. */
  updateUserLastDayPlayed(dateLastPlayed: number) {
    return this.write('updateUserLastDayPlayed', {dateLastPlayed});
  }

  grantChecklistStreakSaver(dateKey: string, timezone?: string) {
    return this.write('grantChecklistStreakSaver', timezone ? {dateKey, timezone} : {dateKey});
  }

  batchUpdateStreakData(streakData: StreakData) {
    return this.write('batchUpdateStreakData', {streakData});
  }

  /** Nothing when the activity waits in the queue. */
  async recordStreakActivity(activity: StreakActivity) {
    const method = 'recordStreakActivity';
    const reply = await this.executeWithOfflineSupport<StreakActivityReply>(method, activity);
    return reply?.data ?? null;
  }

  // These three are never queued: a failure reaches the caller.

  checkMigrationStatus() {
    return this.read<MigrationStatus>('checkMigrationStatus');
  }

  triggerUserMigration(timezone: string) {
    return this.read<MigrationReply>('triggerUserMigration', {timezone});
  }

  async syncStreakState(timezone: string, clientNowUtc: number) {
    const data = await this.read<StreakStateReply>('syncStreakState', {timezone, clientNowUtc});
    return data ?? null;
  }
}
