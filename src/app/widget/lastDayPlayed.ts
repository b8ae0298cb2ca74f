import {getTodayDateKey} from '@/lib/dateKeys';

const LARGEST_SECONDS = 10_000_000_000;

/** The date of a time stamp in seconds or milliseconds, which its size tells apart; "" for none. */
export function dateKeyOfLastPlayed(
  server: number | null | undefined,
  local: number | null | undefined,
): string {
  const timestamp = server ?? local;
  if (typeof timestamp !== 'number' || !Number.isFinite(timestamp) || timestamp <= 0) return '';
  if (timestamp < LARGEST_SECONDS) return getTodayDateKey(timestamp * 1000);
  // The backend keeps days as midnights in UTC.
  return server == null
    ? getTodayDateKey(timestamp)
    : new Date(timestamp).toISOString().slice(0, 'YYYY-MM-DD'.length);
}
