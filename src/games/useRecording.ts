import {useAnswerAudioReplay} from '@/exercise/answers/useAnswerAudioReplay';
import type {CurrentGameData, ListeningGameProps} from '@/exercise/contract';
import {playGameAnswerSound} from '@/exercise/sounds/playFile';
import {useSoundPlayer} from '@/exercise/sounds/useSoundPlayer';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

/** Tells one play from the next, so that the end of an old one does not unmark a new one. */
let plays = 0;

type Options = Partial<Pick<ListeningGameProps, 'setSoundPlaying'>> & {
  currentGameData: Pick<CurrentGameData, 'gameType'>;
  shouldReplayCorrectAnswers?: boolean;
};

/** The sounds of a game that asks about one recording. */
export function useRecording({
  currentGameData: {gameType},
  setSoundPlaying,
  shouldReplayCorrectAnswers,
}: Options) {
  const voiceSpeed = useAppSelector(userPreferenceSelectors.selectVoiceSpeed);
  const isEffectEnabled = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  const isSoundAutoPlayOn = useAppSelector(userPreferenceSelectors.selectIsSoundAutoPlayOn);
  const {play, playAnswerFeedback, cancelAnswerReplay} = useAnswerAudioReplay({
    gameType,
    isEffectEnabled,
    isSoundAutoPlayOn,
    play: useSoundPlayer().play,
    shouldReplayCorrectAnswers,
    voiceSpeed,
  });
  // The player reports what it can't play; the game goes on in silence.
  const playQuietly = (id: string, isSlow = false) =>
    id
      ? play(id, {isUnitSound: true, voiceSpeed, slowMode: isSlow}).catch(() => false)
      : Promise.resolve(false);

  return {
    voiceSpeed,
    isSoundAutoPlayOn,
    playAnswerFeedback,
    cancelAnswerReplay,
    playQuietly,
    /** The buttons show that it plays. */
    async playRecording(id: string, isSlow = false) {
      plays += 1;
      const mark = plays;
      setSoundPlaying?.(mark);
      await playQuietly(id, isSlow);
      setSoundPlaying?.(playing => (playing === mark ? null : playing));
    },
    playRightAnswerEffect: () => playGameAnswerSound(true, isEffectEnabled),
  };
}

export type Recording = ReturnType<typeof useRecording>;
