import {createAudioPlayer} from 'expo-audio';
import {addAppStateListener, currentAppState} from '../app/appState';
import type {LoadedSound, SoundSource} from '../types';
import {holdAudio} from './audioTurn';

export type {LoadedSound, SoundSource};

/** A sound that pauses for longer has lost its turn to another app for good, which nothing else tells. */
const LONGEST_PAUSE_S = 3;

/** Fails when the sound is missing or cannot be played. */
export function loadSound(source: SoundSource): Promise<LoadedSound> {
  return new Promise((resolve, reject) => {
    const uri = typeof source === 'string' && source.startsWith('/') ? `file://${source}` : source;
    // Or else an iPhone's microphone and the tutor's voice would end with this sound.
    const player = createAudioPlayer(uri, {updateInterval: 100, keepAudioSessionActive: true});
    let isReady = false;
    let isReleased = false;
    let end: ((reachedEnd: boolean) => void) | undefined;

    function release() {
      if (isReleased) return;
      isReleased = true;
      // Android goes on playing a player that was only removed.
      if (isReady) player.pause();
      player.remove();
      player.release();
      end?.(false);
    }

    player.addListener('playbackStatusUpdate', status => {
      if (isReleased) return;
      if (status.error) {
        release();
        reject(new Error(String(status.error)));
      } else if (!isReady && player.isLoaded) {
        isReady = true;
        resolve({duration: player.duration, play, pause: () => player.pause(), release});
      } else if (status.didJustFinish) {
        end?.(true);
      } else if (status.playing && !end) {
        // What was given up while the phone held it back, the phone goes on with later.
        player.pause();
      }
    });

    function play({rate = 1, volume = 1} = {}): Promise<boolean> {
      end?.(false);
      if (isReleased || rate === 0) return Promise.resolve(false);
      const letGo = holdAudio();
      return new Promise(settle => {
        let hasBegun = false;
        const begin = () => {
          // Nobody wants to hear a dialogue go on after leaving the app.
          if (hasBegun || currentAppState() === 'background') return;
          try {
            player.play();
            hasBegun = true;
          } catch {
            // During a call an iPhone refuses.
          }
        };
        // Android's questions take the app to the background, too, and some are gone at once.
        const stopListening = addAppStateListener(begin);
        let pausedFor = 0;
        const check = setInterval(() => {
          begin();
          // In the background it waits for the learner.
          const isPaused = !player.playing && currentAppState() === 'active';
          pausedFor = isPaused ? pausedFor + 1 : 0;
          if (pausedFor < LONGEST_PAUSE_S) return;
          end?.(true);
          player.pause();
        }, 1000);
        end = reachedEnd => {
          clearInterval(check);
          stopListening();
          end = undefined;
          letGo();
          settle(reachedEnd);
        };
        player.volume = volume;
        player.setPlaybackRate(rate, 'high');
        void player.seekTo(0);
        begin();
      });
    }
  });
}
