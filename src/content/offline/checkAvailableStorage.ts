import {BugTracker} from '@/backend/errors/bugTracker';
import {freeSpace} from '@/platform/storage/files';

const BYTES_IN_MEGABYTE = 1_048_576;
/** Left free for everything else on the device. */
const RESERVE_MB = 100;

/** A device that does not tell its free space counts as full. */
export async function checkAvailableStorage(requiredMegabytes: number): Promise<boolean> {
  try {
    return (await freeSpace()) / BYTES_IN_MEGABYTE >= requiredMegabytes + RESERVE_MB;
  } catch (error) {
    BugTracker.notify(error instanceof Error ? error : new Error('Unknown error checking storage'));
    return false;
  }
}
