/*
 * Checks the pure helpers behind the plan screens: weeks to the goal, skill names and captions,
 * goals, titles, dates and feature rows. Most calls pass empty labels and still expect English
 * sentences, so they also depend on the default texts.
 */
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import {computeETA, getTopSkill} from './goalEstimate';
import {
  formatPlanDate,
  getPersonalizedPlanTitle,
  resolvePersonalizedPlanBullets,
} from './personalizedPlan';
import {getGoalLabel, getGraphLabels, resolveTopSkillLabel} from './planTexts';
import {getTopFeaturesRows} from './topFeatures';

// Base weeks times level times minutes, rounded, and at least 3. Vocabulary at 15 minutes is 6 ×
// 0.75 = 4.5, so 5; for an expert at 20 minutes it is 6 × 0.64 × 0.6 = 2.304, raised to 3. The
// empty answers fall back to all skills with both factors at 1, so 10.
test.each([
  [['vocabulary'], 'beginner', '15_min', 5],
  [['speaking'], 'intermediate', '10_min', 7],
  [['grammar'], 'expert', '20_min', 4],
  [['vocabulary'], 'expert', '20_min', 3],
  [['all_skills', 'grammar'], 'beginner', '5_min', 20],
  [[''], '', '', 10],
])('the goal of %j at level "%s" with "%s" a day takes %d weeks', (skills, level, time, weeks) => {
  expect(computeETA(getTopSkill(skills), level, time)).toBe(weeks);
});

// With all skills there is no skill name to show, so the captions use the course name and the
// lockIn template takes the place of confidence.
test('the plan is named after the first skill in rank, not the first pick', () => {
  expect(resolveTopSkillLabel(DEFAULT_LABELS, ['grammar', 'vocabulary'])).toBe('Vocabulary');
  expect(resolveTopSkillLabel(DEFAULT_LABELS, ['grammar', 'all_skills'])).toBe('');
  expect(getGoalLabel({}, 'all_skills', 'Thai')).toBe('kickstart your Thai');
  const templates = {
    kickstart: '%1$s kickstart',
    confidence: '%1$s confidence',
    lockIn: 'Lock in your %1$s',
  };
  expect(getGraphLabels('speaking', 'Speaking', 'Thai', templates)).toEqual({
    kickstart: 'Speaking kickstart',
    confidence: 'Thai confidence',
  });
  expect(getGraphLabels('all_skills', '', 'Thai', templates)).toEqual({
    kickstart: 'Thai kickstart',
    confidence: 'Lock in your Thai',
  });
});

// The picks are out of rank on purpose: two skills share three lines, four are cut to the top
// three, and all six equal 'all_skills'. An empty id matches nothing and gives no lines.
test.each([
  [
    ['writing', 'vocabulary'],
    [
      'Recognize everyday words in Thai',
      'Write messages in Thai',
      'Build your vocabulary naturally',
    ],
  ],
  [
    ['speaking'],
    ['Hold conversations in Thai', 'Express yourself naturally', 'Speak with confidence'],
  ],
  [
    ['writing', 'grammar', 'pronunciation', 'listening'],
    ['Follow conversations in Thai', 'Sound natural to native speakers', 'Build correct sentences'],
  ],
  [
    ['vocabulary', 'speaking', 'writing', 'listening', 'grammar', 'pronunciation'],
    ['Hold conversations in Thai', 'Build correct sentences', 'Read and understand Thai'],
  ],
  [[''], []],
])('who picked %j will be able to: %j', (skills, bullets) => {
  expect(resolvePersonalizedPlanBullets(skills, 'Thai', {})).toEqual(bullets);
});

// In String.replace, $& in the replacement stands for the matched text. The name must come out
// literally, whatever signs it holds.
test('a name of spaces is no name, and one with signs stands as it is', () => {
  expect(getPersonalizedPlanTitle('  ', {})).toBe("Here's your plan!");
  expect(getPersonalizedPlanTitle(' $& ', {})).toBe("Here's your plan, $&!");
});

// Noon keeps the date well away from midnight. The lower-case countries check that case doesn't
// matter, and the empty one that the month then comes first.
test.each([
  ['en', '', 'full', 'March 5, 2026'],
  ['en', 'ph', 'short', 'Mar 5'],
  ['th', 'gb', 'full', '5 March 2026'],
  ['de', 'us', 'full', '5. März 2026'],
] as const)('a date for "%s" in "%s", %s', (native, country, style, date) => {
  expect(formatPlanDate(new Date(2026, 2, 5, 12), style, native, country)).toBe(date);
});

// Only the pair 'en' and 'th' gets the conversation partner. An empty study time must give the
// text without a number, not the default of 10 minutes.
test('the features fit the course and the minutes of the learner', () => {
  const describe = (...pair: [string, string, string]) =>
    getTopFeaturesRows(...pair, {}).map(({title, description}) => `${title}: ${description}`);
  const thai = describe('en', 'th', '20_min');
  expect(thai[0]).toContain('Just 20 min/day');
  expect(thai[1]).toContain('AI conversation partner');
  const other = describe('de', 'th', '');
  expect(other[0]).toContain('A few min/day');
  expect(other[1]).toContain('Words in real context');
});
