import {useEffect, useState} from 'react';
import {type ChatbotLine, getChatbotSounds} from '@/content/dialogue-trainer/selectors';
import {stopPlayingSound} from '@/exercise/sounds/playFile';
import {useSoundPlayer} from '@/exercise/sounds/useSoundPlayer';
import {useAppStore} from '@/store/hooks';

type Playing = {speed: 'normal' | 'slow'} | null;

/** The recordings of a dialogue, as they are when it opens. A line may have none. */
export function useTrainerSound(dialogueNumber: string) {
  const store = useAppStore();
  const {play} = useSoundPlayer();
  const [sounds] = useState(() => getChatbotSounds(dialogueNumber)(store.getState()) ?? {});
  const [playing, setPlaying] = useState<Playing>(null);
  useEffect(() => stopPlayingSound, []);

  /** The player reports what it can't play; the dialogue goes on. */
  async function playSound({id}: ChatbotLine, isSlow = false): Promise<void> {
    const file = sounds[id];
    if (!file) return;
    const mine: Playing = {speed: isSlow ? 'slow' : 'normal'};
    setPlaying(mine);
    const {voiceSpeed} = store.getState().userPreference;
    await play(file, {voiceSpeed, slowMode: isSlow}).catch(() => false);
    setPlaying(latest => (latest === mine ? null : latest));
  }

  return {
    playSound,
    playFileSound: async (line: ChatbotLine) => {
      if (store.getState().userPreference.isSoundAutoPlayOn) await playSound(line);
    },
    isSlowSound: playing?.speed === 'slow',
  };
}
