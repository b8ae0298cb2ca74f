import {BugTracker} from '@/backend/errors/bugTracker';
import {loadSound} from '@/platform/media/sound';
import type {LoadedSound} from '@/platform/types';
import {toError} from './toError';

/** A sound too quiet to notice. Headphones fall asleep without one, and miss the tutor's first word. */
export function createKeepAwakeHiss() {
  let isWanted = true;
  let sound: LoadedSound | undefined;

  async function loop(loaded: LoadedSound) {
    while (isWanted && (await loaded.play())) {
      // Once more from the beginning.
    }
  }

  return {
    async start() {
      try {
        const loaded = await loadSound(require('./keepawakehiss.wav'));
        if (!isWanted) return loaded.release();
        sound = loaded;
        void loop(loaded);
      } catch (error) {
        BugTracker.notify(toError(error, 'Keep-awake hiss failed to load'));
      }
    },
    stop() {
      isWanted = false;
      sound?.release();
    },
  };
}
