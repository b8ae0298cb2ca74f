import {findSpeech, HOP} from './findSpeech';
import {recognise, VIEW} from './network';
import {SILENCE, spectrumAt} from './spectrum';

/** What was said, whoever said it: sounds that are alike point in like directions. One for each 80 ms. */
export type Sounds = Float32Array[];

const LOUDEST = 0.5;

/** Nothing when nobody spoke. */
export async function soundsOf(samples: Float32Array): Promise<Sounds | undefined> {
  return (await recogniseSpeech(samples))?.map(directionOf);
}

export function directionOf(sound: Float32Array): Float32Array {
  const length = Math.hypot(...sound);
  return sound.map(value => value / length);
}

/** What the network says of the speech in a recording. */
export async function recogniseSpeech(samples: Float32Array): Promise<Float32Array[] | undefined> {
  const speech = findSpeech(samples);
  if (!speech) return undefined;
  const [first, last] = speech;
  let loudest = 0;
  for (const sample of samples.subarray(first * HOP, last * HOP)) {
    loudest = Math.max(loudest, Math.abs(sample));
  }
  const spoken = Array.from({length: last - first + 1}, (_, frame) =>
    spectrumAt(samples, (first + frame) * HOP, LOUDEST / loudest),
  );
  // The network judges the middle of what it sees.
  const before = Array(VIEW / 2).fill(SILENCE);
  return recognise([...before, ...spoken, ...before]);
}
