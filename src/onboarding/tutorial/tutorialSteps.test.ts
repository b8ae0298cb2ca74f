import {getTutorialSteps} from './tutorialSteps';

const plain = {
  isReminderAsked: false,
  pickerGroup: undefined,
  isRevealEnabled: false,
  isPledgeEnabled: false,
};

test.each([
  ['no experiment', {}, ['GoalEstimator', 'reason', 'OnboardingLoading', 'LearningPlan']],
  [
    'the reminder with its picker',
    {isReminderAsked: true},
    [
      'GoalEstimator',
      'reminderBell',
      'reminderPicker',
      'reason',
      'OnboardingLoading',
      'LearningPlan',
    ],
  ],
  [
    'the reminder without one',
    {isReminderAsked: true, pickerGroup: 'B'},
    ['GoalEstimator', 'reminderBell', 'reason', 'OnboardingLoading', 'LearningPlan'],
  ],
  [
    'the personal plan and the pledge',
    {isRevealEnabled: true, isPledgeEnabled: true},
    [
      'GoalEstimator',
      'reason',
      'OnboardingLoading',
      'PersonalizedPlan',
      'TopFeatures',
      'HoldPledge',
    ],
  ],
])('the steps with %s', (_, arms, steps) => {
  const always = ['name', 'level', 'skills', 'age', 'studyTime', 'heardAbout'];
  const all = getTutorialSteps({languageAspect: ['speaking']}, {...plain, ...arms});
  expect(all.filter(step => !always.includes(step))).toEqual(steps);
});

test('without a skill there is no personal plan', () => {
  const steps = getTutorialSteps({languageAspect: [' ']}, {...plain, isRevealEnabled: true});
  expect(steps.at(-1)).toBe('LearningPlan');
});
