import {createLearnerStore, signedIn} from '@/progress/testing';
import type {RootState} from '@/store/rootReducer';
import {isOpenUnitComplete} from './unitCheck';
import {getUnitLessons} from './unitLessons';

const WORDS = {unit: '01', hash: 'a', content: '[{"a0101000":{"original":"one"}}]'};
const NOTE = {title: 'Tones'};

/** A learner of a language that is written. */
const learner = (isUniqueCourse: boolean, parts: Parameters<typeof createLearnerStore>[0] = {}) =>
  createLearnerStore({
    auth: signedIn(),
    global: {languageCourses: {th: {hasWriting: true}}} as never,
    ui: {isUniqueCourse},
    ...parts,
  }).getState();

const offered = (state: RootState) =>
  getUnitLessons(state, '01')
    .slice(4)
    .map(({name}) => name);

test('beside its vocabulary a unit offers what its course has', () => {
  expect(offered(learner(false))).toEqual(['Writing', 'Exam']);
  const siteGrammar = {'0101': NOTE, '0201': NOTE} as never;
  expect(offered(learner(false, {grammarAndCulture: {siteGrammar}}))).toEqual([
    'Writing',
    'Exam',
    'Grammar',
  ]);
});

test('a unique course is not written and has notes of its own', () => {
  const courseWordpressCultureNote = {enth0101: NOTE} as never;
  const state = learner(true, {course: {courseWordpressCultureNote}});
  expect(offered(state)).toEqual(['Exam', 'CultureNote']);
});

test.each([
  [WORDS, true],
  [{...WORDS, content: '[]'}, false],
  [undefined, false],
])('a unique course with the words %j is complete: %s', (words, isComplete) => {
  const targetWords: Record<string, typeof WORDS> = words ? {'01': words} : {};
  const course = {nativeWords: {'01': WORDS}, targetWords};
  expect(isOpenUnitComplete(learner(true, {course}), '01')).toBe(isComplete);
});
