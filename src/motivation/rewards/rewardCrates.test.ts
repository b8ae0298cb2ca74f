import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import {getRewardConfigs} from './rewardCrates';

const crates = (reward: Parameters<typeof getRewardConfigs>[0]) =>
  getRewardConfigs(reward, DEFAULT_LABELS).map(({animationName, labels, riveInputs}) => [
    animationName,
    labels.title,
    riveInputs?.numbers,
  ]);

test('each kind of reward has a crate of its own, savers first', () => {
  expect(crates({bananaPoints: 4000, streakSavers: 2})).toEqual([
    ['crate_streak_counter', "You've earned 2 Streak Savers", {numCounter: 2}],
    ['crate_bp', "You've earned 4000 Banana Points", undefined],
  ]);
  expect(crates({streakSavers: 1, bpBurst: {multiplier: 1.5, durationMinutes: 10}})).toEqual([
    ['crate_streak_counter', "You've earned 1 Streak Saver", undefined],
    ['crate_bp_bonus', "You've earned a 1.5x BP Burst (10 min)", undefined],
  ]);
  expect(crates({})).toEqual([['crate_bp', "You've earned 0 Banana Points", undefined]]);
});

test.each([
  [60, '1 hour'],
  [90, '1.5 hours'],
])('a burst of %d minutes is said to last %s', (durationMinutes, text) => {
  const [crate] = getRewardConfigs({bpBurst: {multiplier: 3, durationMinutes}}, DEFAULT_LABELS);
  expect(crate?.labels.description).toBe(`For the next ${text}, you will earn 3x Banana Points!`);
  expect(crate?.riveInputs?.numbers).toEqual({numMultiplier: 3});
});
