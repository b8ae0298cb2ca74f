/*
 * Fills `ChallengePrompt` with the texts and picture of the configured challenge and passes the
 * two answers on to its owner. It stores and logs nothing itself, so the owner must close it
 * through `isOpen` and record the outcome.
 */
import {useAppSelector} from '@/store/hooks';
import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {ChallengePrompt} from './ChallengePrompt';
import {CHALLENGE_CATALOG} from './challengeCatalog';
import {selectActiveChallengeEntry} from './challengeSelectors';

type ChallengeInviteScreenProps = {
  isOpen: boolean;
  onAccept: () => void;
  onDismiss: () => void;
};

/** Asks the learner after a lesson to join the challenge that is on. */
export function ChallengeInviteScreen({isOpen, onAccept, onDismiss}: ChallengeInviteScreenProps) {
  const text = useText();
  // The selector finds no entry when the configured id is not in the catalogue. The fallback gives
  // the hook-driven render something to read even then, and also while the prompt is closed.
  const {inviteIllustration, labels} =
    useAppSelector(selectActiveChallengeEntry) ?? CHALLENGE_CATALOG[LEARN_A_LANGUAGE_CHALLENGE_ID];
  const title = text(labels.title);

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
        onPress: onAccept,
      }}
      secondary={{
        text: text('rateApp_txt_later'),
        testID: 'ChallengeInviteScreen.DismissButton',
        onPress: onDismiss,
      }}
    />
  );
}
