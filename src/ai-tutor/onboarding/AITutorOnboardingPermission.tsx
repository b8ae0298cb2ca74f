/*
 * Asks for the microphone during the onboarding, with a single button whose label and state follow
 * the microphone step. The step's hook holds the logic and gets `onComplete`; this component turns
 * its flags into the page.
 */
import {ActivityIndicator} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {Explanation, Illustration, OnboardingPage} from './OnboardingPage';
import {useMicrophoneStep} from './useMicrophoneStep';

/** The tutor has to hear the learner. */
export function AITutorOnboardingPermission({
  onComplete,
  onBack,
}: {
  onComplete: (micGranted: boolean) => void;
  onBack: () => void;
}) {
  const text = useText();
  const {common} = useTheme().colors;
  // The same `goOn` serves both labels, so the hook has to tell a blocked microphone from one not
  // yet asked for. The button is off during the request and after completion, which keeps a second
  // press from running the step twice.
  const {goOn, isBlocked, isCompleted, isRequesting} = useMicrophoneStep(onComplete);
  return (
    <OnboardingPage
      testID="AITutorOnboardingPermission"
      onBack={onBack}
      button={{
        text: text(isBlocked ? 'btn_device_settings' : 'btn_enable_mic'),
        testID: 'onboarding-permission-enable-button',
        disabled: isRequesting || isCompleted,
        onPress: goOn,
        // The first lesson may still be on its way.
        icon: isCompleted ? <ActivityIndicator color={common[550]} /> : undefined,
      }}
    >
      <Explanation
        picture={
          <Illustration
            source={ImageAssets.ILLUSTRATION_VANTU_ZULI_MIC_MD}
            alt="AI Tutor microphone permission illustration"
          />
        }
        title={text('txt_mic_ai_tutor')}
        paragraphs={[text('txt_desc_mic_ai_tutor_p1'), text('txt_desc_mic_ai_tutor_p2')]}
      />
    </OnboardingPage>
  );
}
