/*
 * Plays short stories of a learner's progress against the level-resume functions, with plain
 * objects and no React. The helper acts as both learner and store: a partial object changes the
 * progress, and 'focus' stands for a visit to the tab, which may move the stored level. The tables
 * check the level shown after each step and the level remembered as just finished.
 */
import {type Progress, resumeOnFocus, startLevelResume, watchProgress} from './levelResume';

const lesson = {unit: 1, lesson: 1};

/** Follows a learner on levels 0, 1, 2; tells the level that the path shows after each step. */
function follow(steps: (Partial<Progress> | 'focus')[]) {
  const progress: Progress = {
    isBusy: false,
    recommendedLevelIndex: 0,
    recommendedLessonId: lesson,
    storedLevelIndex: 0,
  };
  // The resume starts out priming, so one look at idle progress is needed before changes count.
  // Without it the first step of a story would merely be noted.
  let resume = watchProgress(startLevelResume(progress), progress);
  const shown = steps.map(step => {
    if (step === 'focus') {
      const next = resumeOnFocus(resume, progress);
      resume = next.resume;
      // Without a switch the progress is the same as after the previous step, so there is nothing
      // new to watch.
      if (!next.isSwitching) return progress.storedLevelIndex;
      progress.storedLevelIndex = progress.recommendedLevelIndex;
    } else {
      Object.assign(progress, step);
    }
    // After a switch this also forgets the finished level, because the stored level no longer
    // equals it.
    resume = watchProgress(resume, progress);
    return progress.storedLevelIndex;
  });
  return {shown, justFinished: resume.justFinishedLevelIndex};
}

// In the first story the first visit notes level 0 as reached automatically. The recommendation
// then moves to 1 and marks 0 as finished, the next visit uses up the one extra showing, and the
// last one switches to 1.
test.each([
  [
    'a finished level shows once more, then the next one comes',
    ['focus', {recommendedLevelIndex: 1}, 'focus', 'focus'],
    [0, 0, 0, 1],
  ],
  [
    'at the start the path goes to the recommended level',
    [{isBusy: true, recommendedLevelIndex: 2}, {isBusy: false}, 'focus'],
    [0, 0, 2],
  ],
  [
    'a level that the learner went back to stays',
    ['focus', {storedLevelIndex: 2}, 'focus', 'focus'],
    [0, 2, 2, 2],
  ],
] as [string, (Partial<Progress> | 'focus')[], number[]][])('%s', (_, steps, expected) => {
  expect(follow(steps).shown).toEqual(expected);
});

// Null stands for no level just finished. In the loading case the busy step sets priming again, so
// the idle step after it takes level 1 as its starting point and not as progress.
test.each([
  ['the recommendation has moved on', [{recommendedLevelIndex: 1}], 0],
  ['nothing is left to recommend', [{recommendedLessonId: null}], 0],
  [
    'only the progress was loaded',
    [{isBusy: true, recommendedLevelIndex: 1}, {isBusy: false}],
    null,
  ],
  ['the learner has gone to another level', [{storedLevelIndex: 1}], null],
] as [string, Partial<Progress>[], number | null][])(
  'when %s, the level just finished is right',
  (_, steps, expected) => {
    expect(follow(steps).justFinished).toBe(expected);
  },
);
