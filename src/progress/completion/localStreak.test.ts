import {runInThisContext} from 'node:vm';
import {getNewStreak, type StreakBefore, updateStreak} from './localStreak';

jest.mock('@/backend/sdk/lifecycle', () => ({sdk: null}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));

const at = (day: number, hour = 12, minute = 0) => new Date(2026, 4, day, hour, minute).getTime();

const before = (changes: Partial<StreakBefore>): StreakBefore => ({
  currentStreak: 4,
  longestStreak: 10,
  lastDayPlayed: at(19) / 1000,
  daysPlayed: ['2026-05-19'],
  streakSaver: {appliedDates: [], earnedDates: [], earnedStreakSaver: 1, realConsecutiveDays: 11},
  mostSavers: 2,
  isAppInChina: false,
  finishedAt: Date.now(),
  ...changes,
});

const play = (now: number, changes: Partial<StreakBefore> = {}) => {
  jest.useFakeTimers({now});
  return updateStreak(before(changes));
};

test('a lesson before midnight and one after it are two days', () => {
  const first = play(at(20, 23, 59));
  expect(first).toMatchObject({isUpdateStreak: true, updatedCurrentStreak: 5});
  const second = play(at(21, 0, 1), {
    currentStreak: 5,
    lastDayPlayed: first.updatedLastDayPlayed,
    daysPlayed: first.updatedStreakRecords,
  });
  expect(second.updatedCurrentStreak).toBe(6);
  expect(second.updatedStreakRecords).toEqual(['2026-05-19', '2026-05-20', '2026-05-21']);
});

test('a second lesson on the same day changes nothing but the time', () => {
  const again = play(at(20), {lastDayPlayed: at(20, 8) / 1000});
  expect(again).toMatchObject({
    isUpdateStreak: false,
    updatedCurrentStreak: 4,
    updatedRealConsecutiveDays: 11,
    updatedLastDayPlayed: at(20) / 1000,
  });
});

test('a lesson that is recorded days later adds its day, and lowers nothing', () => {
  const late = play(at(20), {finishedAt: at(17)});
  expect(late).toMatchObject({
    isUpdateStreak: false,
    updatedCurrentStreak: 4,
    updatedLastDayPlayed: at(19) / 1000,
    updatedStreakRecords: ['2026-05-19', '2026-05-17'],
  });
});

test('a day that is still to come, from a clock that was ahead, does not stop the streak', () => {
  const ahead = {lastDayPlayed: at(25) / 1000, daysPlayed: ['2026-05-19', '2026-05-25']};
  const update = play(at(20), ahead);
  expect(update).toMatchObject({updatedCurrentStreak: 5, updatedLastDayPlayed: at(20) / 1000});
  expect(play(at(20), {...ahead, daysPlayed: ['2026-05-25']}).updatedCurrentStreak).toBe(1);
});

test('a missed day ends the streak, unless the backend has spent a saver on it', () => {
  const missed = {lastDayPlayed: at(18) / 1000};
  expect(play(at(20), missed).updatedCurrentStreak).toBe(1);
  const streakSaver = {...before({}).streakSaver, appliedDates: ['2026-05-19']};
  expect(play(at(20), {...missed, streakSaver}).updatedCurrentStreak).toBe(5);
});

test.each([
  [1, 13, {earned: true, held: 2}],
  [2, 20, {earned: true, held: 2}],
  [1, 12, {earned: false, held: 1}],
])('%d savers after %d days', (earnedStreakSaver, realConsecutiveDays, expected) => {
  const streakSaver = {appliedDates: [], earnedDates: [], earnedStreakSaver, realConsecutiveDays};
  const update = play(at(20), {streakSaver});
  expect(update.hasEarnedNewStreakSaver).toBe(expected.earned);
  expect(update.updatedStreakSaver.earnedStreakSaver).toBe(expected.held);
  expect(update.updatedStreakSaver.earnedDates).toEqual(expected.earned ? ['2026-05-20'] : []);
  expect(play(at(20), {streakSaver, backendSavers: 3}).updatedStreakSaver.earnedStreakSaver).toBe(
    3,
  );
});

test('times come in seconds or milliseconds; a first lesson starts at one', () => {
  jest.useFakeTimers({now: at(20)});
  expect(getNewStreak(4, at(19))).toBe(5);
  expect(getNewStreak(4, at(19) / 1000)).toBe(5);
  expect(getNewStreak(0, 0)).toBe(1);
  expect(getNewStreak(4, 'odd' as unknown as number)).toBe(1);
});

describe('on a journey', () => {
  // Tests see a copy of the process, which has no say in the time zone.
  const {env} = runInThisContext('process') as typeof process;
  const home = env.TZ;
  afterAll(() => {
    if (home === undefined) delete env.TZ;
    else env.TZ = home;
  });

  test.each([
    ['west, the same day comes twice', 'America/New_York', '2026-05-20T16:00Z', 4, '2026-05-20'],
    ['west, the next day follows', 'America/New_York', '2026-05-21T16:00Z', 5, '2026-05-21'],
    ['east, the day has changed', 'Pacific/Auckland', '2026-05-20T18:00Z', 5, '2026-05-21'],
  ])('%s', (_, zone, now, streak, today) => {
    // Last learned in Bangkok, at nine in the evening of 20 May or, eastward, at nine in the morning.
    const last = Date.parse(zone.startsWith('P') ? '2026-05-20T02:00Z' : '2026-05-20T14:00Z');
    env.TZ = zone;
    const update = play(Date.parse(now), {lastDayPlayed: last / 1000, daysPlayed: []});
    expect(update.updatedCurrentStreak).toBe(streak);
    expect(update.updatedStreakRecords).toEqual([today]);
  });
});
