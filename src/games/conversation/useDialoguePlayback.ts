import {useRef, useState} from 'react';
import {stopPlayingSound} from '@/exercise/sounds/playFile';
import {useSoundPlayer} from '@/exercise/sounds/useSoundPlayer';
import {useOnMount} from '@/lib/useOnMount';
import {useAppStore} from '@/store/hooks';

/** How long a line stays alone while sounds do not play by themselves. */
const SILENT_LINE_MS = 3000;

type DialoguePlayback = {
  /** As many lines stand in the chat. */
  shownLines: number;
  isLessonEnd: boolean;
  /** A line is heard; taps on lines wait. */
  isLineSounding: boolean;
};

/** Shows one line after the other, each while it is heard. Only the newest run goes on. */
export function useDialoguePlayback(
  soundOf: (index: number) => string,
  lineCount: number,
  isEmptyAtStart: boolean,
) {
  const store = useAppStore();
  const {play} = useSoundPlayer();
  const [playback, setPlayback] = useState<DialoguePlayback>({
    shownLines: isEmptyAtStart ? 0 : lineCount,
    isLessonEnd: false,
    isLineSounding: false,
  });
  const change = (changes: Partial<DialoguePlayback>) =>
    setPlayback(latest => ({...latest, ...changes}));
  const run = useRef(0);
  /** Where a paused run goes on; after the last line when it has come to its end. */
  const position = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  // The player reports what it can't play; the dialogue goes on with the next line.
  const playLine = (index: number, isStillWanted?: () => boolean) =>
    play(soundOf(index), {
      isStillWanted,
      isUnitSound: true,
      voiceSpeed: store.getState().userPreference.voiceSpeed,
    }).catch(() => false);

  const abandon = () => {
    run.current += 1;
    clearTimeout(timer.current);
  };
  useOnMount(() => abandon);

  return {
    ...playback,
    playLine,
    resumeAt: () => position.current,
    /** Answers whether it came to the end of the dialogue. */
    async playFrom(start: number): Promise<boolean> {
      abandon();
      const mine = run.current;
      change({isLessonEnd: false, shownLines: start});
      for (let index = start; index < lineCount; index++) {
        position.current = index;
        const isHeard = store.getState().userPreference.isSoundAutoPlayOn;
        change({shownLines: index + 1, isLineSounding: isHeard});
        await (isHeard
          ? playLine(index, () => mine === run.current)
          : new Promise<void>(resolve => {
              timer.current = setTimeout(resolve, SILENT_LINE_MS);
            }));
        if (mine !== run.current) return false;
      }
      position.current = lineCount;
      change({isLessonEnd: true, isLineSounding: false});
      return true;
    },
    stop() {
      abandon();
      stopPlayingSound();
      change({isLessonEnd: false, isLineSounding: false});
    },
  };
}
