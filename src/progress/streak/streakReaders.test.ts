import {getCorrectVariantAndLabel} from '@/motivation/streak/streakCard';
import {rootReducer} from '@/store/rootReducer';
import {
  hasLearnedOn,
  selectCurrentStreak,
  selectLongestStreak,
  selectStreakSaver,
} from './streakReaders';

const start = rootReducer(undefined, {type: 'start'});
const withStreak = (streak: Partial<typeof start.currentStreak>) => ({
  ...start,
  currentStreak: {...start.currentStreak, ...streak},
});

test('the record of the backend comes before the older one of the device', () => {
  expect(selectCurrentStreak(withStreak({currentStreak: 5}))).toBe(5);
  expect(selectCurrentStreak(withStreak({currentStreak: 5, streaks: {currentStreak: 12}}))).toBe(
    12,
  );
});

test('the days that savers rescued stay known after a lesson, which brings the counters alone', () => {
  const streakSaver = {...start.streakSaver, appliedDates: ['2026-05-01']};
  const streaks = {streakSaver: {earnedStreakSaver: 2, realConsecutiveDays: 14}};
  expect(selectStreakSaver({...withStreak({streaks}), streakSaver})).toEqual({
    appliedDates: ['2026-05-01'],
    earnedDates: [],
    earnedStreakSaver: 2,
    realConsecutiveDays: 14,
  });
});

test.each([
  [{currentStreak: 4, longestStreak: 30, streaks: {currentStreak: 0, longestStreak: 0}}, 30],
  [{currentStreak: 4, longestStreak: 30, streaks: {currentStreak: 9, longestStreak: 7}}, 9],
  [{currentStreak: 31, longestStreak: 30}, 31],
])('the running streak counts towards the longest: %j gives %i', (streak, longest) => {
  expect(selectLongestStreak(withStreak(streak))).toBe(longest);
});

test('the records decide whether today was learned; the old flag only without any', () => {
  expect(hasLearnedOn('2024-05-02', ['2024-05-01'], true)).toBe(false);
  expect(hasLearnedOn('2024-05-02', ['2024-05-01', '2024-05-02'], false)).toBe(true);
  expect(hasLearnedOn('2024-05-02', [], true)).toBe(true);
});

test.each([
  [0, true, 'streakUnstarted', 'start'],
  [3, true, 'streakStartedComplete', 'done'],
  [3, false, 'streakStartedIncomplete', 'go on'],
])('a streak of %i, learned today %s, shows as %s', (streak, hasLearned, variant, label) => {
  const texts = {
    streak_unstarted_txt: 'start',
    streak_complete_txt: 'done',
    streak_incomplete_txt: 'go on',
  };
  expect(getCorrectVariantAndLabel(streak, hasLearned, texts)).toEqual({variant, label});
});
