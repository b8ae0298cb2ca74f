import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {UNIT_SOUNDS} from '@/content/files/unzipFile';
import {parseContentId} from '@/lib/contentIds';
import {claimAudio} from '@/platform/media/audioTurn';
import {type LoadedSound, loadSound} from '@/platform/media/sound';
import {documentDirectory, exists} from '@/platform/storage/files';

export const SOUND_CORRECT = 'soundcorrect.mp3';
export const SOUND_WRONG = 'soundwrong.mp3';
export const SOUND_FINISH_GAME = 'soundfinishgame.mp3';
export const SOUND_EXAM_FAIL = 'soundexamfail.mp3';

const PACKAGED: Readonly<Record<string, number>> = {
  [SOUND_CORRECT]: require('./effects/soundcorrect.mp3'),
  [SOUND_WRONG]: require('./effects/soundwrong.mp3'),
  [SOUND_FINISH_GAME]: require('./effects/soundfinishgame.mp3'),
  [SOUND_EXAM_FAIL]: require('./effects/soundexamfail.mp3'),
};

claimAudio().catch(BugTracker.notify);

/** The whole app plays one sound at a time. */
let current: LoadedSound | undefined;
/** A call that began under an older number was cancelled, also while its sound is downloaded. */
let cancellations = 0;

export type SoundOptions = {
  /** The asset is a word or sentence of a unit; otherwise a path on the device. */
  isUnitSound?: boolean;
  /** The asset is one of the app's own effects. */
  fromBundle?: boolean;
  voiceSpeed?: number;
  slowMode?: boolean;
  downloadIfMissing?: boolean;
  isStillWanted?: () => boolean;
};

/** Says whether the sounds of the asset's unit were fetched; never fails. */
type DownloadSound = (assetId: string) => Promise<boolean>;

/**
 * True when the sound played to its end, false when it was skipped, cancelled or cut short. Fails
 * when there is no such sound, for a unit's sound after one try to download it.
 */
export async function playFile(
  assetId: string,
  {
    isUnitSound = false,
    fromBundle = false,
    voiceSpeed = 1,
    slowMode = false,
    downloadIfMissing = true,
    isStillWanted,
    download,
  }: SoundOptions & {download?: DownloadSound} = {},
): Promise<boolean> {
  if (isUnitSound && !assetId) {
    soundDevLog('Skipped: empty unit sound id');
    BugTracker.notify(new Error('Empty unit sound id'));
    return false;
  }
  const startedAt = cancellations;
  const isWanted = () => startedAt === cancellations && isStillWanted?.() !== false;
  const path = isUnitSound ? unitSoundPath(assetId) : assetId;
  const rate = slowMode ? slowSpeed(voiceSpeed) : voiceSpeed;
  const load = () =>
    loadSound(fromBundle ? (PACKAGED[path] ?? path) : `${documentDirectory}/${path}`);

  soundDevLog('playFile', {url: assetId, isUnitSound, path});
  let sound: LoadedSound;
  try {
    sound = await load();
  } catch (error) {
    soundDevLog('Load failed', {path, error: toSoundError(error).message, isUnitSound}, 'error');
    if (!isWanted()) return false;
    if (!isUnitSound || !downloadIfMissing || !download) throw reported(error);
    soundDevLog('Missing unit sound, triggering download', {assetId, soundPath: path});
    const isFetched = await download(assetId);
    if (!isWanted()) return false;
    if (!isFetched) throw reported(error);
    soundDevLog('RETRY play after download', {assetId, path, voiceSpeed, slowMode});
    try {
      sound = await load();
    } catch (secondError) {
      const {message} = toSoundError(secondError);
      soundDevLog('RETRY play failed after download', {assetId, path, error: message}, 'error');
      throw reported(secondError);
    }
  }
  if (!isWanted()) {
    sound.release();
    return false;
  }
  return playLoaded(sound, {path, rate, isUnitSound});
}

async function playLoaded(
  sound: LoadedSound,
  {path, rate, isUnitSound}: {path: string; rate: number; isUnitSound: boolean},
): Promise<boolean> {
  stopPlayingSound();
  current = sound;
  soundDevLog('Play started', {path});
  const completed = await sound.play({rate, volume: 1});
  soundDevLog('Play finished', {path, completed, isUnitSound});
  // Silence on purpose, or another sound in its place, is no failure.
  if (!completed && rate !== 0 && current === sound) {
    BugTracker.notify(new Error(`Sound did not finish: ${path}`));
  }
  return completed;
}

const unitSoundPath = (assetId: string) => `${UNIT_SOUNDS}/${assetId}.mp3`;
const slowSpeed = (voiceSpeed: number) => (voiceSpeed === 0.5 ? 0.5 : voiceSpeed - 0.5);

export function stopPlayingSound(): void {
  const stopped = current;
  current = undefined;
  stopped?.release();
}

/** Drops sounds that are still loading; one that is heard already plays on. */
export function cancelPlayingSound(): void {
  cancellations++;
}

/** For leaving the place that the sounds belong to. */
export function silenceSounds(): void {
  cancelPlayingSound();
  stopPlayingSound();
}

const playEffect = (file: string, areEffectsOn: boolean) => {
  if (!areEffectsOn) {
    stopPlayingSound();
    return;
  }
  playFile(file, {fromBundle: true}).catch(() => {});
};

export const playGameAnswerSound = (isCorrect: boolean, areEffectsOn: boolean): void =>
  playEffect(isCorrect ? SOUND_CORRECT : SOUND_WRONG, areEffectsOn);

export const playResultGameSound = (isExamFail: boolean, areEffectsOn: boolean): void =>
  playEffect(isExamFail ? SOUND_EXAM_FAIL : SOUND_FINISH_GAME, areEffectsOn);

export async function checkUnitSoundFileExists(assetId: unknown): Promise<boolean> {
  if (typeof assetId !== 'string' || !assetId) return false;
  return exists(`${documentDirectory}/${unitSoundPath(assetId)}`);
}

export const getUnitFromAssetId = (assetId: string): string | undefined =>
  parseContentId(assetId)?.unit;

export function toSoundError(value: unknown): Error {
  if (value instanceof Error) return value;
  return new Error(`Sound load/play failed: ${jsonOf(value) ?? String(value)}`);
}

function jsonOf(value: unknown): string | undefined {
  try {
    return JSON.stringify(value);
  } catch {
    return undefined;
  }
}

function reported(error: unknown): Error {
  const soundError = toSoundError(error);
  BugTracker.notify(soundError);
  return soundError;
}

export function soundDevLog(
  message: string,
  metadata: Record<string, unknown> = {},
  type: Parameters<typeof leaveBreadcrumb>[2] = 'process',
): void {
  leaveBreadcrumb(message, {source: 'SoundUtilities', ...metadata}, type);
}
