import {BugTracker} from '@/backend/errors/bugTracker';
import {startRecording} from '@/platform/media/recorder';
import {type LoadedSound, loadSound} from '@/platform/media/sound';
import {cacheDirectory} from '@/platform/storage/files';

// The learner's own voice, to be heard beside the score. The next take replaces it.

const RECORDING_FILE_PATH = `${cacheDirectory}/vantu_speaking_take.m4a`;

let recording: Promise<() => Promise<void>> | undefined;
let hasTake = false;

export async function startAudioRecording(): Promise<void> {
  hasTake = false;
  recording = startRecording(RECORDING_FILE_PATH);
  await recording.catch(BugTracker.notify);
}

export async function stopAudioRecording(): Promise<void> {
  const started = recording;
  recording = undefined;
  const stop = await started?.catch(() => undefined); // reported when it failed to start
  if (!stop) return;
  try {
    await stop();
    hasTake = true;
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** The last take, ready to be played; nothing when there is none. */
export async function loadAudioRecording(): Promise<LoadedSound | undefined> {
  if (!hasTake) return undefined;
  try {
    return await loadSound(RECORDING_FILE_PATH);
  } catch (error) {
    BugTracker.notify(error);
    return undefined;
  }
}
