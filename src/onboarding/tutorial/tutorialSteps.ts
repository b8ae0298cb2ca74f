import type {ReactElement} from 'react';
import type {GameStepContext} from '@/exercise/contract';
import type {UserChoices} from '@/store/slices/storage';

export type TutorialStep = {key: string; element: ReactElement};
export type Runner = Pick<GameStepContext, 'advanceToNextGame' | 'navigateToGame'> & {
  states: Pick<GameStepContext['states'], 'currentGameIndex'>;
};

/** On by so many steps, or back. Steps ahead of the learner may come and go. */
export const goBy = ({navigateToGame, states}: Runner, steps: number): void =>
  void navigateToGame(states.currentGameIndex + steps);

type Choices = Pick<UserChoices, 'languageAspect'>;

export const hasValidLanguageAspect = (skills: readonly string[]): boolean =>
  skills.some(skill => skill.trim() !== '');

/** The personal plan is made of the skills, so somebody has to have picked one. */
export const isPersonalizedRevealEligible = (
  isRevealEnabled: boolean,
  {languageAspect}: Choices,
): boolean => isRevealEnabled && hasValidLanguageAspect(languageAspect);

export const getPersonalizedRevealUserProperties = (
  isRevealEnabled: boolean,
  choices: Choices,
) => ({
  '2607_personalized_reveal_experienced': isPersonalizedRevealEligible(isRevealEnabled, choices),
  '2607_personalized_reveal_variant': isRevealEnabled ? 'variant' : 'control',
});

type PlanStep = 'PersonalizedPlan' | 'TopFeatures' | 'LearningPlan' | 'HoldPledge';

/** The screens after the answers, in their order. */
export const resolvePostLoadingScreenKeys = (
  isRevealEnabled: boolean,
  choices: Choices,
  isPledgeEnabled: boolean,
): PlanStep[] => [
  ...(isPersonalizedRevealEligible(isRevealEnabled, choices)
    ? (['PersonalizedPlan', 'TopFeatures'] as const)
    : (['LearningPlan'] as const)),
  ...(isPledgeEnabled ? (['HoldPledge'] as const) : []),
];
