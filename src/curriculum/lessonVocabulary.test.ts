/*
 * Checks when a finished lesson reports a count of new words and when it reports null. Each case
 * puts crowns into a fresh store and asks about lesson 2 of unit 01, unless it changes the ended
 * lesson.
 */
import {createLearnerStore, signedIn} from '@/progress/testing';
import {countNewWords} from './lessonVocabulary';

const lessons = [{a: {}, b: {}}, {c: {}, d: {}, e: {}}, {}];
const ended = {unit: '01', lesson: '02', mode: 'lesson-completed', isReviewTabGame: false};

const count = (unitCrowns: Record<string, Record<string, number>>, change = {}) => {
  const store = createLearnerStore({
    auth: signedIn(),
    contentData: {targetWords: {'01': {content: lessons, hash: '', size: 0, unit: '01'}}} as never,
    profileProgress: {unitCrowns, equivalentUnitGroups: [{unitIds: ['1', '61']}]} as never,
  });
  return countNewWords(store.getState(), {...ended, ...change});
};

test('words are new only the first time, also where another unit has taught them', () => {
  expect(count({})).toBe(3);
  expect(count({1: {1: 3}})).toBe(3);
  expect(count({1: {2: 1}})).toBeNull();
  // Unit 61 shares a group with unit 1, so its crown for lesson 2 is borrowed.
  expect(count({61: {2: 1}})).toBeNull();
});

test.each([
  {lesson: '03'},
  {lesson: '5'},
  {lesson: '7', mode: 'exam-success'},
  {isReviewTabGame: true},
])('%o adds no words', change => {
  expect(count({}, change)).toBeNull();
});
