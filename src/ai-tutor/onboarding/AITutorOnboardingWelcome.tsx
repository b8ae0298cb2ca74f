/*
 * Greets the learner with a picture, a title with a beta badge and two paragraphs, and leaves both
 * ways out, on and back, to the parent.
 */
import {ImageAssets} from '@/images/imageAssets';
import {Badge} from '@/ui/lists/Badge';
import {useText} from '@/ui/texts/useLabels';
import {Explanation, Illustration, OnboardingPage} from './OnboardingPage';

export function AITutorOnboardingWelcome({
  onGetStarted,
  onBack,
}: {
  onGetStarted: () => void;
  onBack: () => void;
}) {
  const text = useText();
  // The button is never disabled here, so `onGetStarted` may be called again if it is pressed
  // twice before the page changes.
  return (
    <OnboardingPage
      testID="AITutorOnboardingWelcome"
      onBack={onBack}
      button={{
        text: text('btn_get_started_2'),
        onPress: onGetStarted,
        testID: 'onboarding-get-started-button',
      }}
    >
      <Explanation
        picture={
          <Illustration
            source={ImageAssets.ILLUSTRATION_CREATE_ACCOUNT_MD}
            alt="AI Tutor welcome illustration"
            borderRadius={45}
          />
        }
        title={text('txt_welcome_ai_tutor')}
        badge={
          <Badge
            variant="warning"
            styleType="subtle"
            text={text('txt_beta')}
            isPaddingTop={false}
          />
        }
        paragraphs={[text('txt_desc_welcome_ai_tutor_p1'), text('txt_desc_welcome_ai_tutor_p2')]}
      />
    </OnboardingPage>
  );
}
