import type {Streaks} from '@/backend/sdk/wire';
import {bringUpToDate, NO_STREAK, recordDay} from './streakRules';

const learn = (streaks: Streaks, ...days: string[]) =>
  days.reduce(
    (state, dateKey) => recordDay(state, {dateKey, finishedAt: Date.parse(dateKey)}, 2).streaks,
    streaks,
  );

test('a missed day costs a saver, and the streak goes on', () => {
  const streaks = learn(NO_STREAK, '2026-03-01', '2026-03-02', '2026-03-04');
  expect(streaks.currentStreak).toBe(3);
  expect(streaks.streakSaver).toMatchObject({appliedDates: ['2026-03-03'], earnedStreakSaver: 0});
});

test('with too few savers the streak is lost once, and no saver is spent', () => {
  const played = learn(NO_STREAK, '2026-03-01', '2026-03-02');
  const {streaks, lostStreak} = bringUpToDate(played, '2026-03-05');
  expect(lostStreak).toBe(2);
  expect(streaks).toMatchObject({currentStreak: 0, longestStreak: 2});
  expect(streaks.streakSaver.earnedStreakSaver).toBe(1);
  expect(bringUpToDate(streaks, '2026-03-05').lostStreak).toBeNull();
  expect(learn(streaks, '2026-03-05').currentStreak).toBe(1);
});

test('days learned without a network restore the streak and give the saver back', () => {
  const played = learn(NO_STREAK, '2026-03-01');
  const rescued = bringUpToDate(played, '2026-03-03').streaks;
  expect(rescued.streakSaver.earnedStreakSaver).toBe(0);
  const late = learn(rescued, '2026-03-02', '2026-03-03');
  expect(late.currentStreak).toBe(3);
  expect(late.streakSaver).toMatchObject({appliedDates: [], earnedStreakSaver: 1});

  const lost = bringUpToDate(played, '2026-03-05').streaks;
  expect(learn(lost, '2026-03-02', '2026-03-03', '2026-03-04').currentStreak).toBe(4);
});

test('the second lesson of a day counts no second day', () => {
  const once = learn(NO_STREAK, '2026-03-01');
  const twice = recordDay(once, {dateKey: '2026-03-01', finishedAt: Date.now()}, 2);
  expect(twice.isNewDay).toBe(false);
  expect(twice.streaks.currentStreak).toBe(1);
});

test('a day from a clock that was ahead does not stop the streak', () => {
  jest.useFakeTimers({now: Date.parse('2026-03-02T12:00Z')});
  const ahead = learn(NO_STREAK, '2026-03-01', '2026-03-20');
  expect(learn(ahead, '2026-03-02').currentStreak).toBe(2);
});
