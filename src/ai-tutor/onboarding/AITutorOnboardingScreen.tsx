/*
 * Shows the onboarding one step at a time: the hook decides on the step and supplies the handlers,
 * and the renderer maps the step to its page. Nothing is kept here between steps, so what must
 * outlast a page, such as the chosen preference, lives in the hook.
 */
import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import type {HomeRoutes} from '@/navigation/routeParams';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {AITutorOnboardingPermission} from './AITutorOnboardingPermission';
import {AITutorOnboardingPreference} from './AITutorOnboardingPreference';
import {AITutorOnboardingWelcome} from './AITutorOnboardingWelcome';
import {useAITutorOnboarding} from './useAITutorOnboarding';

/** Leads a newcomer to the first lesson with the tutor, and whoever has the microphone off to it. */
export function AITutorOnboardingScreen(
  props: NativeStackScreenProps<HomeRoutes, 'ai-tutor-onboarding'>,
) {
  const onboarding = useAITutorOnboarding(props);
  return (
    <VUSafeContainerView testID="AITutorOnboardingScreen" ignoreBottomPadding>
      <AITutorOnboardingStepRenderer {...onboarding} />
    </VUSafeContainerView>
  );
}

/**
 * The props are the hook's own return type, so renaming a field there shows up here as a type
 * error.
 */
export function AITutorOnboardingStepRenderer({
  currentStep,
  selectedPreference,
  setSelectedPreference,
  onBack,
  onGetStarted,
  onPreferenceContinue,
  onPermissionComplete,
}: ReturnType<typeof useAITutorOnboarding>) {
  switch (currentStep) {
    case 'welcome':
      return <AITutorOnboardingWelcome onGetStarted={onGetStarted} onBack={onBack} />;
    case 'preference':
      return (
        <AITutorOnboardingPreference
          selectedPreference={selectedPreference}
          onPreferenceSelect={setSelectedPreference}
          onContinue={onPreferenceContinue}
          onBack={onBack}
        />
      );
    // Takes every step not named above. A new step needs its own case, or it would ask for the
    // microphone.
    default:
      return <AITutorOnboardingPermission onComplete={onPermissionComplete} onBack={onBack} />;
  }
}
