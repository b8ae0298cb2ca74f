import {type Dispatch, type SetStateAction, useRef} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import type {SoundPlaying} from '@/exercise/contract';
import {useSoundPlayer} from '@/exercise/sounds/useSoundPlayer';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

export type PlayFlashcardSound = (name: string, isSlow?: boolean) => Promise<boolean>;

/** The recordings of a word and its sentence. What the card still wants to play ends with it. */
export function useFlashcardSounds({
  wordId,
  sentenceId,
  setSoundPlaying,
  onHeard,
}: {
  wordId: string;
  sentenceId: string;
  setSoundPlaying?: Dispatch<SetStateAction<SoundPlaying>>;
  /** A sound played to its end. */
  onHeard?: () => void;
}) {
  const {play} = useSoundPlayer();
  const voiceSpeed = useAppSelector(userPreferenceSelectors.selectVoiceSpeed);
  const plays = useRef(0);

  /** Says whether the sound was heard to its end. */
  const playSound: PlayFlashcardSound = async (name, isSlow = false) => {
    if (!name) {
      BugTracker.notify(new Error('Sound asset went missing!'));
      return false;
    }
    plays.current += 1;
    const thisPlay = plays.current;
    setSoundPlaying?.(name);
    // The player reports what it can't play; the card stays silent.
    const isHeard = await play(name, {
      isUnitSound: true,
      voiceSpeed,
      slowMode: isSlow,
    }).catch(() => false);
    // A newer sound has marked its own row.
    if (thisPlay === plays.current) setSoundPlaying?.(null);
    if (isHeard) onHeard?.();
    return isHeard;
  };

  return {
    playSound,
    /** The sentence follows its word, unless the learner wanted another sound. */
    async playAllSounds() {
      const isHeard = await playSound(wordId);
      if (isHeard && sentenceId) await playSound(sentenceId);
    },
  };
}
