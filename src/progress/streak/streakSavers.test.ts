import {
  get7thDateStringBasedOnStreak,
  getNewStreakSaverEarned,
  hasEarnedStreakSaver,
} from './streakSavers';

test.each([
  [1, 14, true],
  [1, 13, false],
  [1, 21, true],
  [2, 21, true],
  [3, 28, false],
])('%d savers held after %d days: earned %s', (earnedStreakSaver, realConsecutiveDays, earned) => {
  expect(hasEarnedStreakSaver({earnedStreakSaver, realConsecutiveDays}, 2)).toBe(earned);
});

test('nobody holds more savers than the maximum', () => {
  expect([1, 2, 5].map(held => getNewStreakSaverEarned(held, 2))).toEqual([2, 2, 2]);
});

test.each([
  [3, '2024-04-01'],
  [7, '2024-03-28'],
  [0, '2024-04-04'],
  [14, '2024-04-04'],
  [-1, '2024-03-28'],
])('%d days into the cycle on 28 March: next saver on %s', (days, date) => {
  expect(get7thDateStringBasedOnStreak(days, '2024-03-28')).toBe(date);
});
