/*
 * Turns the levels of the voice's frequency bands into beak shapes, frame by frame. Each frame
 * heard during a turn is weighted, measured against a slowly sinking peak and sorted by loudness
 * and pitch; after a run of empty bands the plain volume decides instead. The peaks, the count of
 * empty frames and the last candidate live in one memory that `setSpeaking` resets, and frames
 * outside a turn are dropped.
 */
import {ZULI_VISEME_OFF, ZULI_VISEME_REST} from './zuliSpeech';

/** How the voice is listened to. */
export const VOICE_BANDS = {
  bands: 7,
  minFrequency: 90,
  maxFrequency: 7500,
  updateInterval: 40,
} as const;

const SAMPLE_RATE = 16_000;
const PRE_EMPHASIS = 0.95;
const LEVEL_GAIN = 1.25;
const PEAK_DECAY = 0.998;
const SILENT_FRAMES_UNTIL_VOLUME = 8;

/** High sounds are quieter than they are heard. */
const WEIGHTS = Array.from({length: VOICE_BANDS.bands}, (_, band) => {
  const width = (VOICE_BANDS.maxFrequency - VOICE_BANDS.minFrequency) / VOICE_BANDS.bands;
  const frequency = VOICE_BANDS.minFrequency + (band + 0.5) * width;
  const angle = (2 * Math.PI * frequency) / SAMPLE_RATE;
  // The gain of the filter y[n] = x[n] - 0.95 * x[n-1] at the middle of the band. Band 0 has its
  // middle near 619 Hz and gets 0.2417, band 5 near 5912 Hz gets 1.7885.
  return Math.hypot(1 - PRE_EMPHASIS * Math.cos(angle), PRE_EMPHASIS * Math.sin(angle));
});

const sum = (levels: readonly number[]) => levels.reduce((total, level) => total + level, 0);

export const linearBands = (bands: readonly number[]): number[] =>
  bands.map((level, band) => (level <= 0 ? 0 : (level * 23 + 2) * (WEIGHTS[band] ?? 0)));

/** The shape of the beak by loudness, and by where in the voice the sound lies. */
export function visemeFromBands(weighted: readonly number[], peak: number): number {
  const [low = 0] = weighted;
  const mid = sum(weighted.slice(1, 3));
  const high = sum(weighted.slice(3));
  const total = low + mid + high;
  if (peak <= 0 || total <= 0) return ZULI_VISEME_REST;
  // Relative to the loudest recent frame, so a quiet voice moves the beak as well: 14 against a
  // peak of 125 gives 0.14, just enough to leave rest.
  const level = (total / peak) * LEVEL_GAIN;
  // With high sound alone the share would be 0 / 0; 1 makes it shape 5.
  const midShare = low + mid === 0 ? 1 : mid / (low + mid);
  if (level < 0.14) return ZULI_VISEME_REST;
  if (level < 0.18) return 7;
  if (high / total >= 0.8) return midShare >= 0.75 ? 5 : 8;
  if (midShare >= 0.75) return level > 0.6 ? 1 : level > 0.35 ? 4 : 10;
  if (midShare <= 0.5) return level > 0.35 ? 6 : 2;
  return level > 0.6 ? 3 : level > 0.3 ? 9 : 11;
}

type SoundListener = {
  /** The sound begins, after silence. */
  onSoundOnset: (time: number) => void;
  onViseme: (viseme: number) => void;
};

const AT_REST = {
  bandPeak: 0,
  volumePeak: 0,
  silentFrames: 0,
  candidate: ZULI_VISEME_REST,
  hasSound: false,
};

/** Finds the shapes of the beak in the sound of the voice. */
export function createSoundVisemes({onSoundOnset, onViseme}: SoundListener) {
  let isSpeaking = false;
  // `hear` changes this object in place. The shared constant stays whole because no frame is heard
  // before `setSpeaking(true)` has put a copy here.
  let memory = AT_REST;
  let lastVolume = 0;

  const visemeFromVolume = (volume: number) => {
    // A reading that stands still is none.
    const heard = volume === lastVolume ? 0 : volume;
    memory.volumePeak = Math.max(heard, memory.volumePeak * PEAK_DECAY);
    const ratio = memory.volumePeak === 0 ? 0 : heard / memory.volumePeak;
    return ratio < 0.14 ? ZULI_VISEME_REST : ratio < 0.35 ? 7 : 3;
  };

  return {
    setSpeaking(flag: boolean) {
      isSpeaking = flag;
      memory = {...AT_REST};
      if (!flag) onViseme(ZULI_VISEME_OFF);
    },
    hear(bands: readonly number[], volume: number) {
      if (!isSpeaking || bands.length === 0) return;
      const weighted = linearBands(bands);
      const loudness = sum(weighted);
      memory.silentFrames = loudness > 0 ? 0 : memory.silentFrames + 1;
      let candidate: number;
      if (memory.silentFrames >= SILENT_FRAMES_UNTIL_VOLUME) {
        candidate = visemeFromVolume(volume);
      } else {
        // The peak rises at once and halves in about 346 frames, so one loud sound does not
        // flatten the shapes for good.
        memory.bandPeak = Math.max(loudness, memory.bandPeak * PEAK_DECAY);
        candidate = visemeFromBands(weighted, memory.bandPeak);
      }
      lastVolume = volume;
      const hasSound = candidate !== ZULI_VISEME_REST;
      // Reported at the first frame with sound, before a second one confirms the shape, so that
      // the time is not a frame late.
      if (hasSound && !memory.hasSound) onSoundOnset(Date.now());
      memory.hasSound = hasSound;
      // Two frames must agree, or the beak would tremble.
      if (candidate === memory.candidate) onViseme(candidate);
      memory.candidate = candidate;
    },
  };
}
