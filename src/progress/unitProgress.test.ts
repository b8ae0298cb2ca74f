import {updatedUserData} from '@/store/learnerActions';
import type {UnitCrowns} from '@/store/slices/profileProgress';
import {getCurriculumFluency} from './fluency';
import {createLearnerStore, signedIn} from './testing';
import {crownsPerUnit, measureSections, recountAfterLessons, sumUnitCrowns} from './unitProgress';

const all = {hasSpeaking: true, hasWriting: true};

test('lessons beside the path, and those that the course lacks, complete no unit', () => {
  const crowns = {1: {1: 3, 5: 3, 6: 2, 7: 3, 8: 3, 9: 3, 10: 1, 11: 3}};
  expect(sumUnitCrowns(crowns, all)).toEqual({1: 11});
  expect(sumUnitCrowns(crowns, {hasSpeaking: false, hasWriting: false})).toEqual({1: 6});
});

test('a unit counts with at most its own crowns; a course in the making has two sections', () => {
  const unitProgress = {1: 30, 2: 10.5, 11: 21};
  const most = crownsPerUnit(all);
  expect(most).toBe(21);
  expect(measureSections(unitProgress, most, null).section1).toEqual({
    earnedCrowns: 31.5,
    maxCrowns: 210,
    completedPercentage: 15,
  });
  const incomplete = measureSections(unitProgress, most, 15);
  expect(Object.keys(incomplete)).toEqual(['section1', 'section2']);
  expect(incomplete.section2).toMatchObject({maxCrowns: 105, completedPercentage: 20});
});

test('fluency is the share of all crowns of the course', () => {
  const fluency = (units: string[], unitCrowns: UnitCrowns) =>
    getCurriculumFluency(
      createLearnerStore({
        auth: signedIn(),
        global: {languageCourses: {th: {hasWriting: true}}},
        curriculum: {curriculums: {en_th: {levels: [{units}]}}} as never,
        profileProgress: {unitCrowns},
      }).getState(),
    );
  const units = Array.from({length: 20}, (_, index) => String(index + 1));
  const full = {1: 3, 2: 3, 3: 3, 4: 3, 6: 3, 7: 3};
  expect(fluency(units, {1: full, 2: full, 3: {1: 3, 2: 3, 3: 3}, 99: full})).toBe(12.5);
  // The flashcards' crowns make up for no lesson.
  expect(fluency(['1', '2'], {1: {...full, 10: 3}, 2: {10: 3}})).toBe(50);
});

test('a completed lesson changes the figures of both courses before its dispatch returns', () => {
  recountAfterLessons();
  const store = createLearnerStore({auth: signedIn(), course: {courseCrowns: {1: {1: 3, 7: 2}}}});
  store.dispatch(updatedUserData({unitCrowns: {unit: 2, lesson: 1, crowns: 3}}));
  const {course, profileProgress} = store.getState();
  expect(profileProgress.unitProgress).toEqual({2: 3});
  expect(course.shapedCourseCrownsProgress).toEqual({1: 5});
});
