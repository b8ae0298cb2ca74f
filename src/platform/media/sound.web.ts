import {urlOf} from '../storage/files';
import type {LoadedSound, SoundSource} from '../types';

export type {LoadedSound, SoundSource};

/** As many as the app holds at a time. */
const ELEMENTS = 4;

// Safari lets a sound begin by itself only in an element that was loaded during a touch, so all sounds share these.
const idle = globalThis.Audio ? Array.from({length: ELEMENTS}, () => new Audio()) : [];
globalThis.addEventListener?.(
  'click',
  () => {
    for (const audio of idle) audio.load();
  },
  {capture: true, once: true},
);

export async function loadSound(source: SoundSource): Promise<LoadedSound> {
  const address = await addressOf(source);
  const audio = idle.pop() ?? new Audio();
  audio.src = address;
  let isReleased = false;
  let end: ((reachedEnd: boolean) => void) | undefined;
  await new Promise((resolve, reject) => {
    audio.onloadeddata = resolve;
    audio.onerror = () => {
      reject(new Error(audio.error?.message || 'The sound cannot be played'));
      idle.push(audio);
    };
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
      idle.push(audio);
      end?.(false);
    },
  };
}

/** In a browser the app's own sounds stand for their addresses. */
function addressOf(source: SoundSource): Promise<string> {
  const path = String(source);
  return path.startsWith('/vantu/') ? urlOf(path) : inOnePiece(path);
}

const ownSounds = new Map<string, Promise<string>>();

/** Safari asks for a sound piece by piece, which the worker that keeps the app's files can't answer. */
function inOnePiece(path: string): Promise<string> {
  const known = ownSounds.get(path);
  if (known) return known;
  const url = fetch(path).then(async answer => {
    // Kept, an answer without the sound would leave it silent until the page is closed.
    if (!answer.ok) throw new Error(`The sound ${path} answered ${answer.status}`);
    return URL.createObjectURL(await answer.blob());
  });
  ownSounds.set(path, url);
  url.catch(() => ownSounds.delete(path));
  return url;
}
