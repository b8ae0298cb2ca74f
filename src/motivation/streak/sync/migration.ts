import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {MigrationReply, MigrationStatus} from '@/backend/sdk/wire';
import {getDeviceTimezone} from '@/lib/dateKeys';
import {retry} from '@/lib/retry';

const PAUSES_MS = [1000, 1000];

const streakService = () => {
  if (!sdk) throw new Error('The database client is not ready');
  return sdk.streak;
};

/** When the status can't be read, the migration is tried: it does no harm twice. */
export async function checkMigrationStatus(): Promise<MigrationStatus> {
  try {
    const status = await streakService().checkMigrationStatus();
    return status ?? {migrated: false, shouldMigrate: true};
  } catch (error) {
    BugTracker.notify(error);
    return {migrated: false, shouldMigrate: true};
  }
}

export async function triggerUserMigration(): Promise<MigrationReply> {
  try {
    const timezone = getDeviceTimezone();
    const reply = await streakService().triggerUserMigration(timezone);
    if (!reply) throw new Error('Migration failed');
    if (reply.success) await streakService().syncStreakState(timezone, Date.now());
    return reply;
  } catch (error) {
    BugTracker.notify(error);
    const reason = error instanceof Error ? error.message : 'Unknown error';
    return {migratedMonths: 0, migratedRecords: 0, reason, success: false};
  }
}

/** Null when there is nothing to migrate. */
export async function checkAndMigrateIfNeeded(): Promise<MigrationReply | null> {
  const {shouldMigrate} = await checkMigrationStatus();
  return shouldMigrate ? triggerUserMigration() : null;
}

/** Brings a learner's older streak data into the streak service, with two more tries. */
export async function migrateWithRetries(isCancelled: () => boolean): Promise<void> {
  const migrate = async (attempt: number) => {
    if (isCancelled()) return;
    const result = await checkAndMigrateIfNeeded();
    if (result && !result.success) {
      console.debug(`StreakService: Migration attempt ${attempt} failed: ${result.reason}`);
      throw new Error(result.reason || 'Migration failed');
    }
    console.debug('StreakService: Migration completed successfully or already migrated');
  };
  try {
    await retry(migrate, PAUSES_MS);
  } catch (error) {
    if (isCancelled()) return;
    console.debug('StreakService: Migration failed after all retries:', error);
    BugTracker.notify(error);
  }
}
