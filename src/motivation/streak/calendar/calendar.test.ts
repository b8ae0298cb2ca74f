import {DEFAULT_STREAK_SAVER} from '@/lib/streakSaver';
import {type CalendarFacts, createDayMarks} from './calendarDay';
import {addMonths, getWeeksOfMonth} from './calendarMonth';

test('a month begins its weeks on Monday and ends with its last day', () => {
  const weeks = getWeeksOfMonth('2026-03');
  expect(weeks).toHaveLength(6);
  expect(weeks[0]?.[0]).toBe('2026-02-23');
  expect(weeks[5]?.slice(0, 3)).toEqual(['2026-03-30', '2026-03-31', '2026-04-01']);
  expect(getWeeksOfMonth('2027-02')).toHaveLength(4);
  expect([addMonths('2026-01', -2), addMonths('2026-12', 1)]).toEqual(['2025-11', '2027-01']);
});

const marksOf = (day: string, facts: Partial<CalendarFacts>) =>
  createDayMarks({
    today: '2026-03-09',
    hasLearnedToday: false,
    learnedDays: [],
    streakSaver: DEFAULT_STREAK_SAVER,
    streakSaverMaxEarned: 2,
    ...facts,
  })(day);
const saver = (fields: Partial<CalendarFacts['streakSaver']>) => ({
  streakSaver: {...DEFAULT_STREAK_SAVER, ...fields},
});

test('a rescued day does not count as learned', () => {
  const facts = {
    learnedDays: ['2026-03-05', '2026-03-06'],
    ...saver({appliedDates: ['2026-03-05']}),
  };
  expect(marksOf('2026-03-05', facts)).toMatchObject({isLearned: false, isRescued: true});
  expect(marksOf('2026-03-06', facts)).toMatchObject({isLearned: true, isRescued: false});
});

test.each([
  ['13 days, not learned today: today', 13, false, 1, '2026-03-09'],
  ['3 days, learned today: in four days', 3, true, 1, '2026-03-13'],
  ['7 days, the last one today: in a week', 7, true, 1, '2026-03-16'],
  ['as many savers as one can hold: never', 13, false, 2, undefined],
])('the next streak saver after %s', (_, realConsecutiveDays, hasLearnedToday, held, expected) => {
  const facts = {hasLearnedToday, ...saver({realConsecutiveDays, earnedStreakSaver: held})};
  const days = getWeeksOfMonth('2026-03').flat();
  expect(days.filter(day => marksOf(day, facts).hasSaverReward)).toEqual(
    expected ? [expected] : [],
  );
});
