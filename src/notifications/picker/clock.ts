import dayjs from 'dayjs';
import type {ReminderSchedule} from '@/store/slices/reminder';

type Time = ReminderSchedule['reminderTime'];

const HALF_DAY = 12;
const MORNING = new Date(2026, 0, 5, 9);
const EVENING = new Date(2026, 0, 5, 21);

const twoDigits = (value: number) => String(value).padStart(2, '0');
export const MINUTES = Array.from({length: 60}, (_, minute) => twoDigits(minute));

/** How speakers of a language read a clock: in halves of the day, which have names, or in 24 hours. */
export function readClock(language: string): {hours: string[]; halves: string[]} {
  const format = new Intl.DateTimeFormat(language || 'en', {hour: 'numeric'});
  const halves = [MORNING, EVENING].map(
    time => format.formatToParts(time).find(({type}) => type === 'dayPeriod')?.value ?? '',
  );
  return halves[0]
    ? {hours: Array.from({length: HALF_DAY}, (_, hour) => String(hour || HALF_DAY)), halves}
    : {hours: Array.from({length: 2 * HALF_DAY}, (_, hour) => twoDigits(hour)), halves: []};
}

/** "Monday" to "Sunday". */
export function dayNames(language: string): string[] {
  const format = new Intl.DateTimeFormat(language || 'en', {weekday: 'long'});
  return Array.from({length: 7}, (_, day) => format.format(new Date(2026, 0, 5 + day)));
}

/** The hour of the day, after one wheel has turned. */
export const withHour = (time: Time, hourOnWheel: number, isHalved: boolean): Time => ({
  ...time,
  hour: isHalved ? hourOnWheel + (time.hour < HALF_DAY ? 0 : HALF_DAY) : hourOnWheel,
});

export const withHalf = (time: Time, half: number): Time => ({
  ...time,
  hour: (time.hour % HALF_DAY) + half * HALF_DAY,
});

/** On a clock of twelve hours in every language; only the pickers' wheels go by the learner's. */
export const formatClock = ({hour, minute}: Time, format = 'h:mm a'): string =>
  dayjs().hour(hour).minute(minute).format(format);

/** As analytics know it: on a clock of twelve hours, without the half of the day. */
export const formatReminderTime = ({hour, minute}: Time): string =>
  dayjs().hour(hour).minute(minute).format('hh:mm');
