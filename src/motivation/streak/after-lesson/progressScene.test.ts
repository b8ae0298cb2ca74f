import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import {getStreakMilestoneCopy} from './milestoneCopy';
import {getStreakProgressInputs} from './progressInputs';

test.each([
  [1, [1, 3, 7, 33.3]],
  [3, [1, 3, 7, 100]],
  [5, [3, 7, 14, 50]],
  [7, [3, 7, 14, 100]],
])('a streak of %d draws the way %p', (streak, expected) => {
  const inputs = getStreakProgressInputs(streak);
  const {milestonePrevious, milestoneCurrent, milestoneUpcoming, progressPct} = inputs;
  const percentage = Math.round(progressPct * 10) / 10;
  expect([milestonePrevious, milestoneCurrent, milestoneUpcoming, percentage]).toEqual(expected);
});

test.each([
  [1, '1 day streak', 'in_progress_1_plural', 2],
  [2, '2 day streak', 'in_progress_1_singular', ''],
  [8, '8 day streak', 'in_progress_2', ''],
  [3, '3 days in a row!', '3', 7],
  [425, '425\u00a0days of consistency!', 'recurring_x30', 425],
  [500, '500 days of learning!', 'recurring_x100', 500],
  [730, 'Happy 2 year anniversary!', 'recurring_x365', ''],
] as const)('a streak of %d is called "%s"', (streak, title, bodyKey, number) => {
  const copy = getStreakMilestoneCopy(streak, DEFAULT_LABELS);
  const body = DEFAULT_LABELS[`txt_desc_streak_milestone_${bodyKey}`] as string;
  expect(copy.title).toBe(title);
  expect(copy.body).toBe(body.replace('%d', String(number)));
});
