import {
  addDays,
  checkIfDateIsValid,
  getCurrentWeekDay,
  getCurrentWeekNumber,
  isToday,
  isYesterday,
  isYesterdayOrPast,
} from './dates';

const at = (text: string) => new Date(text).getTime();

beforeEach(() => {
  jest.useFakeTimers({now: new Date('2026-01-04T12:00:00')}); // a Sunday
});
afterEach(() => jest.useRealTimers());

test('a time stamp means the same in seconds and in milliseconds', () => {
  const morning = at('2026-01-04T00:00:00');
  expect([isToday(morning), isToday(morning / 1000), isToday(0), isToday(morning - 1)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('yesterday reaches from its first to its last millisecond', () => {
  const times = ['2026-01-02T23:59:59.999', '2026-01-03T00:00:00', '2026-01-03T23:59:59.999'];
  expect(times.map(time => isYesterday(at(time)))).toEqual([false, true, true]);
  expect(isYesterday(at('2026-01-04T00:00:00'))).toBe(false);
  expect(() => isYesterday('2026')).toThrow('Invalid timestamp: must be a valid number');
});

test.each([
  ['20260103', true, true],
  ['2026-01-03', true, true],
  ['20260104', true, false],
  ['20260231', false, false],
  ['never', false, false],
  ['', false, false],
])('%j is a date: %s, before today: %s', (text, isValid, isPast) => {
  jest.spyOn(console, 'error').mockImplementation();
  expect([checkIfDateIsValid(text), isYesterdayOrPast(text)]).toEqual([isValid, isPast]);
});

test('weeks begin on Monday', () => {
  expect([getCurrentWeekDay(), getCurrentWeekNumber()]).toEqual([6, 1]);
  jest.setSystemTime(new Date('2026-01-05T00:00:00'));
  expect([getCurrentWeekDay(), getCurrentWeekNumber()]).toEqual([0, 2]);
});

test('days are added on the calendar', () => {
  expect(addDays(new Date('2026-02-27T09:30:00'), 2)).toEqual(new Date('2026-03-01T09:30:00'));
  expect(addDays(new Date('2026-03-01T09:30:00'), -1)).toEqual(new Date('2026-02-28T09:30:00'));
});
