import {type LoadedSound, loadSound, type SoundSource} from './sound';

export interface SoundPlayer {
  /**
   * Stops what it plays and plays this. True when the sound reached its end, false when it was
   * stopped, replaced or could not be played.
   */
  play(
    source: SoundSource | Promise<SoundSource>,
    options?: {rate?: number; volume?: number; onLoad?: (seconds: number) => void},
  ): Promise<boolean>;
  stop(): void;
}

/** A player for one sound at a time, for those who only want to hear something. */
export function createSoundPlayer(): SoundPlayer {
  let current: LoadedSound | undefined;
  // Loading takes time. Whatever began before the latest `play` or `stop` is out of date.
  let ticket = 0;

  function stop() {
    ticket++;
    current?.release();
    current = undefined;
  }

  return {
    stop,
    async play(source, {rate = 1, volume = 1, onLoad} = {}) {
      stop();
      const mine = ticket;
      if (rate === 0) return false;
      let sound: LoadedSound;
      try {
        sound = await loadSound(await source);
      } catch {
        return false;
      }
      if (mine !== ticket) {
        sound.release();
        return false;
      }
      current = sound;
      onLoad?.(sound.duration);
      const reachedEnd = await sound.play({rate, volume});
      if (mine === ticket) stop();
      return reachedEnd;
    },
  };
}
