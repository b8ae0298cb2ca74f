import type {Streaks} from '@/backend/sdk/wire';
import {addDaysToDateKey} from '@/lib/dateKeys';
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

test.each([
  ['a missed day', '2026-03-05', 73],
  ['a day from before', '2026-02-20', 72],
])(
  'the late lesson of %s takes nothing from a long streak that savers have kept',
  (_, late, streak) => {
    const missed = ['2026-03-05', '2026-03-17', '2026-05-05'];
    const days = Array.from({length: 75}, (_, place) => addDaysToDateKey('2026-03-01', place));
    const streaks = learn(NO_STREAK, ...days.filter(day => !missed.includes(day)));
    expect(streaks.currentStreak).toBe(72);
    expect(learn(streaks, late)).toMatchObject({currentStreak: streak, longestStreak: streak});
  },
);

// Learned on three days until 1 March, with one saver held and four days to go to the next.
test.each([
  {
    name: 'a saver for the 2nd keeps the streak',
    orders: ['learn 3, open 4, learn 4', 'open 4, learn 3, learn 4', 'open 4, learn 4, learn 3'],
    end: {streak: 5, rescued: ['2026-03-02'], savers: 0},
  },
  {
    name: 'a saver that was not needed comes back',
    orders: ['learn 2, open 3, learn 3', 'open 3, learn 2, learn 3', 'open 3, learn 3, learn 2'],
    end: {streak: 5, rescued: [], savers: 1},
  },
  {
    name: 'a late day keeps no streak that ended after it',
    orders: ['learn 3, open 6', 'open 6, learn 3'],
    end: {streak: 0, rescued: ['2026-03-02'], savers: 0},
  },
  {
    name: 'the saver of the 5th rescues what follows',
    orders: [
      'learn 2, learn 3, learn 4, learn 5, open 8',
      'learn 2, learn 4, learn 5, open 8, learn 3',
      'learn 5, open 8, learn 4, learn 3, learn 2',
    ],
    end: {streak: 7, rescued: ['2026-03-06', '2026-03-07'], savers: 0},
  },
])('in whatever order lessons arrive, $name', ({orders, end}) => {
  for (const order of orders) {
    let streaks = learn(NO_STREAK, '2026-02-27', '2026-02-28', '2026-03-01');
    const opened: string[] = [];
    for (const event of order.split(', ')) {
      const dateKey = `2026-03-0${event.at(-1)}`;
      if (event.startsWith('open')) {
        streaks = bringUpToDate(streaks, dateKey).streaks;
        opened.push(dateKey);
      } else {
        streaks = recordDay(streaks, {dateKey, finishedAt: 0}, 2, opened).streaks;
      }
    }
    const {appliedDates, earnedStreakSaver} = streaks.streakSaver;
    const reached = {
      streak: streaks.currentStreak,
      rescued: appliedDates,
      savers: earnedStreakSaver,
    };
    expect({order, ...reached}).toEqual({order, ...end});
  }
});

test("a late lesson gives back the saver of its day, also a milestone's", () => {
  const days = Array.from({length: 31}, (_, place) => addDaysToDateKey('2026-03-01', place));
  const played = learn(NO_STREAK, ...days);
  const streakSaver = {...played.streakSaver, earnedStreakSaver: 3};
  const {streaks} = bringUpToDate({...played, streakSaver}, '2026-04-04');
  expect(streaks.streakSaver.earnedStreakSaver).toBe(0);
  const day = {dateKey: '2026-04-01', finishedAt: 0};
  expect(recordDay(streaks, day, 2, ['2026-04-04']).streaks.streakSaver).toMatchObject({
    appliedDates: ['2026-04-02', '2026-04-03'],
    earnedStreakSaver: 1,
  });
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
