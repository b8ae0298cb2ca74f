import type {UserChoices} from '@/store/slices/storage';

type PlanStep = 'PersonalizedPlan' | 'TopFeatures' | 'LearningPlan' | 'HoldPledge';

type Arms = {
  isReminderAsked: boolean;
  pickerGroup: string | null | undefined;
  isRevealEnabled: boolean;
  isPledgeEnabled: boolean;
};

/** The personal plan is made of the skills, so somebody has to have picked one. */
export const isPersonalizedRevealEligible = (
  isRevealEnabled: boolean,
  {languageAspect}: Pick<UserChoices, 'languageAspect'>,
): boolean => isRevealEnabled && languageAspect.some(skill => skill.trim() !== '');

export const resolvePostLoadingScreenKeys = (
  isRevealEnabled: boolean,
  choices: Pick<UserChoices, 'languageAspect'>,
  isPledgeEnabled: boolean,
): PlanStep[] => [
  ...(isPersonalizedRevealEligible(isRevealEnabled, choices)
    ? (['PersonalizedPlan', 'TopFeatures'] as const)
    : (['LearningPlan'] as const)),
  ...(isPledgeEnabled ? (['HoldPledge'] as const) : []),
];

/** All steps from the name to the sign-up. Steps ahead of the learner may come and go. */
export function getTutorialSteps(
  choices: Pick<UserChoices, 'languageAspect'>,
  {isReminderAsked, pickerGroup, isRevealEnabled, isPledgeEnabled}: Arms,
) {
  return [
    'name',
    'level',
    'skills',
    'age',
    'studyTime',
    'GoalEstimator',
    ...(isReminderAsked ? (['reminderBell'] as const) : []),
    ...(isReminderAsked && pickerGroup !== 'B' ? (['reminderPicker'] as const) : []),
    'reason',
    'heardAbout',
    'OnboardingLoading',
    ...resolvePostLoadingScreenKeys(isRevealEnabled, choices, isPledgeEnabled),
  ] as const;
}

export type TutorialStep = ReturnType<typeof getTutorialSteps>[number];
