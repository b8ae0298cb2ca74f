import {formatClock, readClock, withHalf, withHour} from './clock';

test.each([
  ['en', ['12', '1'], 12, ['AM', 'PM']],
  ['th', ['00', '01'], 24, []],
  ['es', ['00', '01'], 24, []],
])('the clock of "%s"', (language, first, count, names) => {
  const {hours, halves} = readClock(language);
  expect(hours.slice(0, 2)).toEqual(first);
  expect(hours).toHaveLength(count);
  expect(halves).toEqual(names);
});

test('a time reads in halves of the day', () => {
  expect(formatClock({hour: 14, minute: 5})).toBe('2:05 pm');
  expect(formatClock({hour: 0, minute: 30}, 'hh:mm a')).toBe('12:30 am');
});

test('the hour and the half of the day are turned one by one', () => {
  const noon = {hour: 12, minute: 5};
  expect(withHalf(noon, 0).hour).toBe(0);
  expect(withHour(noon, 11, true).hour).toBe(23);
  expect(withHour(withHalf(noon, 0), 7, true)).toEqual({hour: 7, minute: 5});
  expect(withHour(noon, 7, false).hour).toBe(7);
});
