import {
  getMilestoneReward,
  getNextMilestoneAfterStaticRange,
  getStreakMilestoneProgress,
  isMilestoneDay,
} from './streakMilestones';

test('after the first year, milestones repeat but keep clear of hundreds and anniversaries', () => {
  const days = Array.from({length: 1100 - 365}, (_, index) => 366 + index).filter(isMilestoneDay);
  expect(days).toEqual([
    400, 425, 455, 485, 500, 515, 545, 575, 600, 635, 665, 700, 730, 760, 800, 820, 850, 880, 900,
    940, 970, 1000, 1030, 1060, 1095, 1100,
  ]);
  for (let day = 0; day < 1500; day += 1) {
    expect(getMilestoneReward(day, 'u1') !== null).toBe(isMilestoneDay(day));
  }
});

test('the learner and the day decide the reward of a repeating milestone', () => {
  expect(getMilestoneReward(400, 'abc')).toEqual({
    day: 400,
    achievement: '400Days',
    reward: {streakSavers: 3, bananaPoints: 10_000},
  });
  expect(getMilestoneReward(730, 'abc')).toEqual({
    day: 730,
    achievement: '2YearAnniversary',
    reward: {
      bananaPoints: 15_000,
      bpBurst: {multiplier: 3, durationMinutes: 20},
      streakSavers: 5,
    },
  });
  expect(getMilestoneReward(425, 'abc')?.achievement).toBeUndefined();
});

test.each([
  [-3, 0, 3, 0],
  [2, 0, 3, 66.7],
  [3, 3, 7, 25],
  [4.9, 3, 7, 25],
  [365, 365, 400, 2.9],
  [401, 400, 425, 4],
  [1095, 1095, 1100, 20],
])('a streak of %d stands between %d and %d at %d %%', (streak, previous, next, percentage) => {
  const progress = getStreakMilestoneProgress(streak);
  expect(progress.previousMilestone).toBe(previous);
  expect(progress.nextMilestone).toBe(next);
  expect(progress.progressPercentage).toBeCloseTo(percentage, 1);
});

test('the rule for long streaks refuses short ones', () => {
  expect(() => getNextMilestoneAfterStaticRange(365)).toThrow('called with streak 365 ≤ 365');
});
