import {useEffect} from 'react';
import {selectLearnALanguageChallengeConfig} from '@/config/remote/challengeConfig';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {markInviteShown} from '@/store/slices/challenge';
import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {ChallengePrompt} from './ChallengePrompt';
import {logChallengeScreenView} from './challengeAnalytics';
import {CHALLENGE_CATALOG} from './challengeCatalog';
import {selectActiveChallengeEntry} from './challengeSelectors';
import {useAcceptChallenge} from './useAcceptChallenge';

type ChallengeInviteScreenProps = {isOpen: boolean; onContinue: () => void};

/** Asks the learner after a lesson to join the challenge that is on: once, whatever they answer. */
export function ChallengeInviteScreen({isOpen, onContinue}: ChallengeInviteScreenProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const accept = useAcceptChallenge('post_lesson');
  const {id: challengeId} = useAppSelector(selectLearnALanguageChallengeConfig);
  const {inviteIllustration, labels} =
    useAppSelector(selectActiveChallengeEntry) ?? CHALLENGE_CATALOG[LEARN_A_LANGUAGE_CHALLENGE_ID];
  const title = text(labels.title);

  useEffect(() => {
    if (!isOpen) return;
    dispatch(markInviteShown({challengeId}));
    dispatch(logChallengeScreenView(challengeId));
  }, [isOpen, challengeId, dispatch]);

  return (
    <ChallengePrompt
      isOpen={isOpen}
      testID="ChallengeInviteScreen"
      picture={
        <ImageBase
          source={inviteIllustration}
          alt={`${title} exclusive avatar`}
          resizeMode="contain"
          style={{width: 216, height: 216}}
        />
      }
      title={title}
      description={text(labels.description)}
      primary={{
        text: text('btn_accept_challenge'),
        testID: 'ChallengeInviteScreen.AcceptButton',
        onPress() {
          accept();
          onContinue();
        },
      }}
      secondary={{
        text: text('rateApp_txt_later'),
        testID: 'ChallengeInviteScreen.DismissButton',
        onPress: onContinue,
      }}
    />
  );
}
