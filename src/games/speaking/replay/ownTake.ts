import {BugTracker} from '@/backend/errors/bugTracker';
import {toWav} from '@/lib/wav';
import {type LoadedSound, loadSound} from '@/platform/media/sound';
import {cacheDirectory, writeFile} from '@/platform/storage/files';
import {AZURE_LIVE_AUDIO} from '@/speaking/recognition/azureSessions';

// The learner's own voice, to be heard beside the score. The next take replaces it. It is made of the
// sound that the speech service gets: a recorder of its own would take the microphone away.

const RECORDING_FILE_PATH = `${cacheDirectory}/vantu_speaking_take.wav`;

let isRecording = false;
let pieces: Uint8Array[] = [];
let isSaved = Promise.resolve(false);

export function startAudioRecording(): void {
  isRecording = true;
  pieces = [];
  isSaved = Promise.resolve(false);
}

/** Takes what the microphone hears; between two takes it is nobody's. */
export function recordSound(pcm: Uint8Array): void {
  if (isRecording) pieces.push(pcm);
}

export function stopAudioRecording(): void {
  isRecording = false;
  if (pieces.length > 0) isSaved = save();
  pieces = [];
}

async function save(): Promise<boolean> {
  try {
    await writeFile(RECORDING_FILE_PATH, toWav(pieces, AZURE_LIVE_AUDIO.sampleRate));
    return true;
  } catch (error) {
    BugTracker.notify(error);
    return false;
  }
}

/** The last take, ready to be played; nothing when there is none. */
export async function loadAudioRecording(): Promise<LoadedSound | undefined> {
  if (!(await isSaved)) return undefined;
  try {
    return await loadSound(RECORDING_FILE_PATH);
  } catch (error) {
    BugTracker.notify(error);
    return undefined;
  }
}
