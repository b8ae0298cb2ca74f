import {resolveAITutorUnitId} from './selectors';

test.each([
  ['03', [], '3'],
  ['7', [['7', '03']], '3'],
  [
    '7',
    [
      [7, 3],
      ['03', '7'],
    ],
    '3',
  ],
  ['7', [[7, 3, 4]], null],
  [
    '7',
    [
      [7, 3],
      [7, 4],
    ],
    null,
  ],
  ['7', [[8, 3]], null],
  [undefined, [], null],
])('a lesson of unit %s with the equivalents %j stands in unit %s', (unit, groups, expected) => {
  const equivalents = groups.map(unitIds => ({unitIds}));
  expect(resolveAITutorUnitId(unit, ['3', '4'], equivalents)).toBe(expected);
});
