/*
 * Presents the prize of the owed run in a `ChallengePrompt` and lays the avatar picker over it on
 * request. The picker is loaded lazily, with a preload as soon as the screen opens. Both ways out,
 * the continue button and a saved avatar, end in the same `onContinue`.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {useText} from '@/ui/texts/useLabels';
import {JumpingPicture} from '../JumpingPicture';
import {ChallengePrompt} from './ChallengePrompt';
import {CHALLENGE_CATALOG} from './challengeCatalog';
import {selectOwedChallengeEntry} from './challengeSelectors';

const ChangeAvatar = lazyScreen(async () => (await import('../avatar/ChangeAvatar')).ChangeAvatar);

type ChallengeRewardScreenProps = {isOpen: boolean; onContinue: () => void};

/** Shows the avatar that a challenge has won the learner, who can wear it at once. */
export function ChallengeRewardScreen({isOpen, onContinue}: ChallengeRewardScreenProps) {
  const text = useText();
  // There may be no owed run, for instance once the prize has been seen and the avatar dealt with,
  // so the default entry keeps the render from failing.
  const {inviteIllustration, labels} =
    useAppSelector(selectOwedChallengeEntry) ?? CHALLENGE_CATALOG[LEARN_A_LANGUAGE_CHALLENGE_ID];
  const title = text(labels.reward);
  // Three states: undefined until the first press, so the picker is not mounted at all, then true
  // or false. After closing it stays mounted with false, and its 'box-none' wrapper lets touches
  // through to the buttons below.
  const [isPickerOpen, setPickerOpen] = useState<boolean>();
  useEffect(() => {
    if (isOpen) ChangeAvatar.preload();
  }, [isOpen]);

  return (
    <ChallengePrompt
      isOpen={isOpen}
      testID="ChallengeRewardScreen"
      picture={<JumpingPicture image={inviteIllustration} alt={`${title} exclusive avatar`} />}
      title={title}
      description={text(labels.rewardDescription)}
      primary={{
        text: text('btn_change_avatar'),
        testID: 'ChallengeRewardScreen.ChangeAvatarButton',
        onPress: () => setPickerOpen(true),
      }}
      secondary={{
        text: text('btn_continue'),
        testID: 'ChallengeRewardScreen.ContinueButton',
        onPress: onContinue,
      }}
    >
      {isPickerOpen === undefined ? null : (
        <View style={[StyleSheet.absoluteFill, {pointerEvents: 'box-none'}]}>
          <ChangeAvatar
            isShowBottomSheet={isPickerOpen}
            setIsShowBottomSheet={setPickerOpen}
            onAvatarSaved={onContinue}
          />
        </View>
      )}
    </ChallengePrompt>
  );
}
