import {type AfterLessonSituation, planAfterLessonAction} from './afterLessonAction';

const nothing: AfterLessonSituation = {
  isModeTrial: false,
  isAppInChina: false,
  isUnitOneLessonOneCompleted: false,
  isShowRating: false,
  isOrluneEligible: false,
};

test.each<[string, Partial<AfterLessonSituation>]>([
  ['trialChina', {isModeTrial: true, isAppInChina: true, isShowRating: true}],
  ['trialSignup', {isModeTrial: true, isOrluneEligible: true}],
  ['showOrlune', {isUnitOneLessonOneCompleted: true, isOrluneEligible: true, isShowRating: true}],
  ['navigateBackDelayed', {isUnitOneLessonOneCompleted: true, isShowRating: true}],
  ['showRating', {isShowRating: true, isOrluneEligible: true}],
  ['showOrlune', {isOrluneEligible: true}],
  ['navigateBackDelayed', {}],
])('only %s follows %o', (expected, situation) => {
  const {kind, ...shown} = planAfterLessonAction({...nothing, ...situation});
  const chosen = Object.entries(shown).filter(([, isChosen]) => isChosen);
  expect(kind === 'modals' ? chosen.map(([name]) => name) : [kind]).toEqual([expected]);
});
