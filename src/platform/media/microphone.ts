import {AudioModule, setAudioModeAsync} from 'expo-audio';
import type {MicrophoneOptions} from '../types';
import {claimAudio, holdAudio} from './audioTurn';

let open = 0;

/**
 * Hears live: calls back with pieces of 16-bit little-endian mono sound until the returned
 * function is called. The app has to have the permission for the microphone.
 */
export async function startMicrophone(
  {sampleRate, audioSource}: MicrophoneOptions,
  onSound: (pcm: Uint8Array<ArrayBuffer>) => void,
): Promise<() => void> {
  const letGo = holdAudio();
  open++;
  // `native/patches` gives the library the source, of which its types know nothing.
  const options = {sampleRate, channels: 1, encoding: 'int16', audioSource} as const;
  const stream = new AudioModule.AudioStream(options);
  const subscription = stream.addListener('audioStreamBuffer', ({data}) =>
    onSound(new Uint8Array(data)),
  );
  const stop = () => {
    subscription.remove();
    stream.stop();
    stream.release();
    open--;
    // Playing alone sounds better. Setting it would also stop another microphone.
    if (open === 0) void claimAudio();
    letGo();
  };
  try {
    // An iPhone hears only while its sound is set up for that.
    await setAudioModeAsync({
      allowsRecording: true,
      interruptionMode: 'doNotMix',
      playsInSilentMode: true,
    });
    await stream.start();
  } catch (error) {
    stop();
    throw error;
  }
  return stop;
}
