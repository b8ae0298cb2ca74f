import {BugTracker} from '@/backend/errors/bugTracker';
import {toWav} from '@/lib/wav';
import {type LoadedSound, loadSound} from '@/platform/media/sound';
import {cacheDirectory, writeFile} from '@/platform/storage/files';
import {AZURE_LIVE_AUDIO} from '@/speaking/recognition/azureSessions';

// The learner's own voice, to be heard beside the score. The next take replaces it. It is made of the
// sound that the speech service gets: a recorder of its own would take the microphone away.

const RECORDING_FILE_PATH = `${cacheDirectory}/vantu_speaking_take.wav`;

/** Some players never tell that a sound has ended. */
const PLAYBACK_TIMEOUT_GRACE_MS = 1000;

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

let playing: LoadedSound | undefined;
let timeout: ReturnType<typeof setTimeout> | undefined;
let onPlaybackEnd: (() => void) | undefined;
/** Another one after each stop: what was still loading then is no longer wanted. */
let turn = {};

/** There is one listener: a new one takes the place of the old. */
export function addAudioRecordingPlaybackEndListener(listener: () => void): void {
  onPlaybackEnd = listener;
}

export function removeAudioRecordingPlaybackEndListener(listener: () => void): void {
  if (onPlaybackEnd === listener) onPlaybackEnd = undefined;
}

/** Starts to play a file, or else the last take. False when there is none, or it can't be played. */
export async function playAudioRecording(location?: string): Promise<boolean> {
  void stopAudioRecordingPlayback();
  const ownTurn = turn;
  const isPlayable = location === undefined ? await isSaved : /^(file:\/)?\//.test(location.trim());
  if (!isPlayable) return false;
  try {
    const sound = await loadSound(location?.trim() ?? RECORDING_FILE_PATH);
    if (turn !== ownTurn) {
      sound.release();
      return true;
    }
    playing = sound;
    const end = () => playing === sound && onPlaybackEnd?.();
    timeout = setTimeout(end, sound.duration * 1000 + PLAYBACK_TIMEOUT_GRACE_MS);
    void sound.play().then(hasReachedEnd => hasReachedEnd && end());
    return true;
  } catch (error) {
    BugTracker.notify(error);
    return false;
  }
}

export async function pauseAudioRecordingPlayback(): Promise<void> {
  playing?.pause();
}

export async function stopAudioRecordingPlayback(): Promise<void> {
  turn = {};
  clearTimeout(timeout);
  playing?.release();
  playing = undefined;
}
