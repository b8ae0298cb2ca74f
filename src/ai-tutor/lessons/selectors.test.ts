/*
 * Checks how a lesson's unit is matched to the course and how the list gets its headings, using
 * the plain functions without a store.
 */
import {buildAITutorLessonListData} from './lessonListData';
import {resolveAITutorUnitId} from './selectors';

// The course has units 3 and 4 only. Two groups that both lead from 7 to 3 still count as one
// equivalent, while 3 and 4 together are ambiguous and give null.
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

test('a heading opens each run of lessons of one unit', () => {
  const build = (ids: string[], units: Record<string, string> = {}) =>
    buildAITutorLessonListData(
      ids,
      ids
        .filter(id => id !== 'u0301')
        .map(lessonId => ({
          content: {title: `About ${lessonId}`},
          lessonId,
          metadata: {language: 'th', lessonId},
        })),
      id => units[id],
    );
  expect(build(['u0101', 'u0102', 'u0301', 'u0201'])).toEqual([
    ['unit1'],
    'u0101',
    'u0102',
    ['unit2'],
    'u0201',
  ]);
  // A comes back after B and gets a second heading, and "th-u09" has no unit, so its title stands
  // in.
  const units = {'th-u01-l01': 'A', 'th-u01-l02': 'A', 'th-u02': 'B', 'th-u01-l03': 'A'};
  expect(build([...Object.keys(units), 'th-u09'], units)).toEqual([
    ['A'],
    'th-u01-l01',
    'th-u01-l02',
    ['B'],
    'th-u02',
    ['A'],
    'th-u01-l03',
    ['About th-u09'],
    'th-u09',
  ]);
});
