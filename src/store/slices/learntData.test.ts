import {shapeCourseProgress} from './courseProgress';
import {shapeLearntData} from './learntData';

test('learnt lessons by kind, units in the order of their numbers', () => {
  expect(
    shapeLearntData({
      10: {1: 1},
      2: {1: {crowns: 2}, 2: 0, 7: 2, 8: 1, 9: 3, 10: 3},
      51: {1: 3},
    }),
  ).toMatchObject({
    learntUnits: {2: ['1'], 10: ['1']},
    learntExams: {2: ['7'], 10: []},
    learntUnitIDs: ['02', '10'],
    learntExamsIDs: ['02'],
    learntGrammarsIDs: ['02'],
    learntCultureNotesIDs: ['02'],
    haveLearntSomeUnits: true,
    haveLearntMultiExams: false,
  });
});

test.each([
  [false, 6, 15, 40],
  [true, 9, 18, 50],
])(
  'unique course with speaking %p',
  (isSpeakingEnabled, earnedCrowns, maxCrowns, completedPercentage) => {
    const progress = shapeCourseProgress(
      {1: {1: 3, 2: 3, 5: 3, 6: 3, 8: 3, 9: 0}},
      isSpeakingEnabled,
    );
    expect(progress).toMatchObject({
      progressModifier: maxCrowns,
      shapedCourseSectionProgress: {section1: {earnedCrowns, maxCrowns, completedPercentage}},
      learntCourseIDs: ['01'],
      learntCourseGrammarsIDs: ['01'],
      learntCourseCultureNotesIDs: [],
    });
  },
);

test('a unit of the unique course is never more than complete', () => {
  const {shapedCourseSectionProgress} = shapeCourseProgress({1: {1: 9, 2: 9}}, false);
  expect(shapedCourseSectionProgress?.section1.completedPercentage).toBe(100);
});
