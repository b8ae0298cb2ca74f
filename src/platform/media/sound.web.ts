import {Asset} from 'expo-asset';
import {urlOf} from '../storage/files';
import type {LoadedSound, SoundSource} from '../types';

export type {LoadedSound, SoundSource};

export async function loadSound(source: SoundSource): Promise<LoadedSound> {
  const audio = new Audio(await addressOf(source));
  let isReleased = false;
  let end: ((reachedEnd: boolean) => void) | undefined;
  await new Promise((resolve, reject) => {
    audio.onloadeddata = resolve;
    audio.onerror = () => reject(new Error(audio.error?.message || 'The sound cannot be played'));
    audio.load();
  });
  audio.onended = () => end?.(true);
  audio.onerror = () => end?.(false);

  return {
    duration: audio.duration,
    play({rate = 1, volume = 1} = {}) {
      end?.(false);
      if (isReleased || rate === 0) return Promise.resolve(false);
      return new Promise(settle => {
        const mine = (reachedEnd: boolean) => {
          if (end === mine) end = undefined;
          settle(reachedEnd);
        };
        end = mine;
        audio.volume = volume;
        audio.playbackRate = rate;
        audio.currentTime = 0;
        // Refused before the first touch of the page.
        audio.play().catch(() => mine(false));
      });
    },
    pause: () => audio.pause(),
    release() {
      if (isReleased) return;
      isReleased = true;
      audio.onended = null;
      audio.onerror = null;
      audio.pause();
      // Frees the decoder at once instead of with the next garbage collection.
      audio.removeAttribute('src');
      audio.load();
      end?.(false);
    },
  };
}

async function addressOf(source: SoundSource): Promise<string> {
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  const isOnDevice = source.startsWith('/vantu/');
  return isOnDevice ? urlOf(source) : source;
}
