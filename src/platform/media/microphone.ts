import {AudioModule} from 'expo-audio';
import {allowRecording} from './recordingMode';

/**
 * Hears live: calls back with pieces of 16-bit little-endian mono sound until the returned
 * function is called. The app has to have the permission for the microphone.
 */
export async function startMicrophone(
  sampleRate: number,
  onSound: (pcm: Uint8Array<ArrayBuffer>) => void,
): Promise<() => void> {
  const endRecording = await allowRecording();
  const stream = new AudioModule.AudioStream({sampleRate, channels: 1, encoding: 'int16'});
  const subscription = stream.addListener('audioStreamBuffer', ({data}) =>
    onSound(new Uint8Array(data)),
  );
  const stop = () => {
    subscription.remove();
    stream.stop();
    stream.release();
    endRecording();
  };
  try {
    await stream.start();
  } catch (error) {
    stop();
    throw error;
  }
  return stop;
}
