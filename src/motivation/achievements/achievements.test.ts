import {MILESTONE_BADGES} from '@/backend/sdk/wire';
import {createLearnerStore} from '@/progress/testing';
import {createDefaultAchievements} from '@/store/slices/achievements';
import {
  describeNewAchievement,
  selectAchievementsDetails,
  sortAchievements,
} from './achievementDetails';
import {
  type AchievementFacts,
  findNewAchievements,
  getAchievementsByPrioritization,
  getStreakMilestoneValue,
  isStreakAchievement,
} from './achievementRules';

jest.mock('@/config/analytics/logEvent', () => ({}));
jest.mock('@/progress/backendWrite', () => ({}));

const facts: AchievementFacts = {bananas: 0, streak: 1, fullCrowns: 18};
const all = createDefaultAchievements().map(({name}) => ({name, earned: true}));
const none = createDefaultAchievements();
const allBut = (missing: string) => all.map(({name}) => ({name, earned: name !== missing}));

test.each<[string, Partial<AchievementFacts>, typeof all, string[], string | undefined]>([
  ['a first lesson', {}, none, ['BeginnerJourney'], 'BeginnerJourney'],
  [
    'two weeks and many points at once',
    {streak: 14, bananas: 1500},
    none,
    ['BeginnerJourney', 'Fireball', 'Firework', 'Comet', 'BananaChamp'],
    'Comet',
  ],
  ['every crown of a unit', {unitCrowns: 18}, allBut('Royalty'), ['Royalty'], 'Royalty'],
  ['the 30th day', {streak: 30}, all, ['Meteor'], 'Meteor'],
  ['the day after', {streak: 31}, all, [], undefined],
  ['the 30th day once more', {streak: 30}, [...all, {name: 'Meteor', earned: true}], [], undefined],
  ['two years', {streak: 730}, all, ['2YearAnniversary'], '2YearAnniversary'],
])('%s', (_, change, achievements, names, celebrated) => {
  const found = findNewAchievements({...facts, ...change}, achievements, 'u1');
  expect(found).toEqual(names);
  expect(getAchievementsByPrioritization(found)).toBe(celebrated);
});

test.each([
  ['Firework', 7, true],
  ['1YearAnniversary', 365, true],
  ['400Days', 400, true],
  ['2YearAnniversary', 730, true],
  ['StreakMilestone', Infinity, true],
  ['Royalty', Infinity, false],
])('%s stands for %d days', (name, days, isOfStreak) => {
  expect(getStreakMilestoneValue(name)).toBe(days);
  expect(isStreakAchievement(name)).toBe(isOfStreak);
});

test.each(MILESTONE_BADGES)('%s has its day', name => {
  expect(getStreakMilestoneValue(name)).toBeLessThan(Infinity);
});

const detailsOf = (streak: number, achievements: typeof all) => {
  const store = createLearnerStore({achievements, profile: {bananas: 100}});
  return selectAchievementsDetails(store.getState(), streak);
};

test('badges to earn come first, those of the streak by its length and the others by progress', () => {
  expect(sortAchievements(detailsOf(5, none)).map(({name}) => name)).toEqual([
    'BeginnerJourney',
    'Fireball',
    'Firework',
    'Comet',
    'Meteor',
    'Lightning',
    'Aurora',
    'Nova',
    '1YearAnniversary',
    'Royalty',
    'Overachiever',
    'BananaChamp',
  ]);
});

test('badges that come again share a row with their number, and one of another version has its own', () => {
  const earned = (...names: string[]) => names.map(name => ({name, earned: true}));
  const details = detailsOf(520, [
    ...earned('1YearAnniversary', '400Days', '500Days', 'Pioneer'),
    {name: '600Days', earned: false},
  ]);
  expect(details.slice(12)).toMatchObject([
    {name: 'Pioneer', title: 'Pioneer', progress: 100},
    {name: 'StreakMilestone', badgeNumber: 2},
  ]);
  expect(details[1]).toMatchObject({progress: 100, progressDetail: '520/3'});
  expect(describeNewAchievement('500Days', details, {}).modalSubtitle).toContain('milestone');
});
