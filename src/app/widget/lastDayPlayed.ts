import dayjs from 'dayjs';

const DATE_KEY = 'YYYY-MM-DD';
const LARGEST_SECONDS = 10_000_000_000;

/** The date of a time stamp in seconds or milliseconds, which its size tells apart; "" for none. */
export function dateKeyOfLastPlayed(
  server: number | null | undefined,
  local: number | null | undefined,
): string {
  const timestamp = server ?? local;
  if (typeof timestamp !== 'number' || !Number.isFinite(timestamp) || timestamp <= 0) return '';
  if (timestamp < LARGEST_SECONDS) return dayjs.unix(timestamp).format(DATE_KEY);
  // The backend keeps days as midnights in UTC.
  return server == null
    ? dayjs(timestamp).format(DATE_KEY)
    : new Date(timestamp).toISOString().slice(0, DATE_KEY.length);
}
