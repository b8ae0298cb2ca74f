/** "YYYY-MM-DD" in the device's calendar. */
export function toIsoDay(date: Date): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** Noon keeps the date when clocks are changed. */
function noonOf(year: number, month: number, day: number): Date {
  const date = new Date(2000, month, day, 12);
  date.setFullYear(year, month, day);
  return date;
}

/** Noon of that day; null for a text that is no day of the calendar. */
export function parseIsoDay(text: string | null | undefined): Date | null {
  const match = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text ?? '');
  if (!match) return null;
  const date = noonOf(Number(match[1]), Number(match[2]) - 1, Number(match[3]));
  return toIsoDay(date) === text ? date : null;
}

export function addCalendarDays(date: Date, days: number): Date {
  return noonOf(date.getFullYear(), date.getMonth(), date.getDate() + days);
}
