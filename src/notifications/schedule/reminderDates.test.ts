import {runInThisContext} from 'node:vm';
import {REMINDER_INITIAL_STATE} from '@/store/slices/reminder';
import {planReminderDates} from './reminderDates';

// 2026-03-02 is a Monday.
const plan = (days: string, hour: number, now: string, hasLearnedToday = false) => {
  const weekDays = REMINDER_INITIAL_STATE.scheduleNotificationsReminder.weekDays.map(({day}) => ({
    day,
    isSelected: days.includes(day),
  }));
  const schedule = {reminderGoal: 200, reminderTime: {hour, minute: 0}, weekDays};
  return planReminderDates(schedule, new Date(now), hasLearnedToday);
};
const days = (dates: Date[]) => dates.map(date => `${date.getMonth() + 1}/${date.getDate()}`);

test.each([
  ['still ahead today', 'Mon', 18, '2026-03-02T17:00', false, ['3/2', '3/9', '3/16', '3/23']],
  ['due this very second', 'Mon', 18, '2026-03-02T18:00', false, ['3/9', '3/16', '3/23', '3/30']],
  ['not needed today', 'Mon', 18, '2026-03-02T17:00', true, ['3/9', '3/16', '3/23']],
  ['in the new week', 'Sun', 9, '2026-02-28T20:00', false, ['3/1', '3/8', '3/15', '3/22']],
  ['never', '', 18, '2026-03-02T17:00', false, []],
])('a reminder %s', (_, weekDays, hour, now, hasLearnedToday, expected) => {
  expect(days(plan(weekDays, hour, now, hasLearnedToday))).toEqual(expected);
});

test('every day has one reminder, whatever the hour', () => {
  const everyDay = 'Mon Tue Wed Thu Fri Sat Sun';
  for (const hour of [0, 12, 23]) {
    const planned = days(plan(everyDay, hour, '2026-03-04T12:30'));
    expect(new Set(planned).size).toBe(28);
  }
});

test('keeps its time of day when summer time begins', () => {
  // Tests see a copy of the process, which has no say in the time zone.
  const {env} = runInThisContext('process') as typeof process;
  const home = env.TZ;
  env.TZ = 'Europe/Berlin';
  try {
    const planned = plan('Mon', 7, '2026-03-23T06:00');
    expect(planned.map(date => date.toISOString().slice(5, 16))).toEqual([
      '03-23T06:00',
      '03-30T05:00',
      '04-06T05:00',
      '04-13T05:00',
    ]);
  } finally {
    if (home === undefined) delete env.TZ;
    else env.TZ = home;
  }
});
