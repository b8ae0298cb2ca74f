import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {markRewardRevealShown} from '@/store/slices/challenge';
import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';
import {useText} from '@/ui/texts/useLabels';
import {JumpingPicture} from '../JumpingPicture';
import {ChallengePrompt} from './ChallengePrompt';
import {CHALLENGE_CATALOG} from './challengeCatalog';
import {selectOwedChallengeEntry} from './challengeSelectors';

type ChallengeRewardScreenProps = {isOpen: boolean; onContinue?: () => void};

/** Shows the avatar that a challenge has won the learner. */
export function ChallengeRewardScreen({isOpen, onContinue}: ChallengeRewardScreenProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {inviteIllustration, labels} =
    useAppSelector(selectOwedChallengeEntry) ?? CHALLENGE_CATALOG[LEARN_A_LANGUAGE_CHALLENGE_ID];
  const title = text(labels.reward);
  return (
    <ChallengePrompt
      isOpen={isOpen}
      testID="ChallengeRewardScreen"
      picture={<JumpingPicture image={inviteIllustration} alt={`${title} exclusive avatar`} />}
      title={title}
      description={text(labels.rewardDescription)}
      primary={{
        text: text('btn_continue'),
        testID: 'ChallengeRewardScreen.ContinueButton',
        onPress() {
          dispatch(markRewardRevealShown());
          onContinue?.();
        },
      }}
    />
  );
}
