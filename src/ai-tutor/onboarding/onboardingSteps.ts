export type AITutorOnboardingStep = 'welcome' | 'preference' | 'permission';

const SCREEN_NAMES: Readonly<Record<AITutorOnboardingStep, string>> = {
  welcome: 'welcome_to_ai_tutor',
  preference: 'ai_tutor_learning_method',
  permission: 'microphone_permission',
};

/** In analytics. */
export const getAITutorOnboardingScreenName = (step: AITutorOnboardingStep): string =>
  SCREEN_NAMES[step];

export function getAITutorOnboardingSteps({
  isPreferenceStepEnabled,
  isWelcomeStepEnabled,
  skipToPermission,
}: {
  isPreferenceStepEnabled: boolean;
  isWelcomeStepEnabled: boolean;
  skipToPermission: boolean;
}): AITutorOnboardingStep[] {
  if (skipToPermission) return ['permission'];
  return [
    ...(isWelcomeStepEnabled ? (['welcome'] as const) : []),
    ...(isPreferenceStepEnabled ? (['preference'] as const) : []),
    'permission',
  ];
}
