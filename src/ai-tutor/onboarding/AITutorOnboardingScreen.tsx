import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import type {HomeRoutes} from '@/navigation/routeParams';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {PermissionPage} from './PermissionPage';
import {PreferencePage} from './PreferencePage';
import {useAITutorOnboarding} from './useAITutorOnboarding';
import {WelcomePage} from './WelcomePage';

/** Leads a newcomer to the first lesson with the tutor, and whoever has the microphone off to it. */
export function AITutorOnboardingScreen(
  props: NativeStackScreenProps<HomeRoutes, 'ai-tutor-onboarding'>,
) {
  const {step, preference, setPreference, onBack, ...next} = useAITutorOnboarding(props);
  return (
    <VUSafeContainerView testID="AITutorOnboardingScreen" ignoreBottomPadding>
      {step === 'welcome' ? <WelcomePage onGetStarted={next.onGetStarted} onBack={onBack} /> : null}
      {step === 'preference' ? (
        <PreferencePage
          selectedPreference={preference}
          onPreferenceSelect={setPreference}
          onContinue={next.onPreferenceContinue}
          onBack={onBack}
        />
      ) : null}
      {step === 'permission' ? (
        <PermissionPage onComplete={next.onPermissionComplete} onBack={onBack} />
      ) : null}
    </VUSafeContainerView>
  );
}
