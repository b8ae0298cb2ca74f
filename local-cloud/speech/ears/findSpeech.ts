export const SAMPLE_RATE = 16_000;
/** One look at the sound, and how far the next one is away, in samples. */
export const FRAME = 400;
export const HOP = 160;

/** Speech is this much louder than the quietest tenth of the recording. */
const OVER_NOISE_DB = 6;
/** Words begin and end softly. */
const EDGE_OVER_NOISE_DB = 2;
const UNDER_LOUDEST_DB = 32;
const SILENCE_DB = -50;
const NOISE_FLOOR_DB = -70;
const SHORTEST_SOUND = 4;
const SHORTEST_SPEECH = 13;
const LONGEST_PAUSE = 45;

/** The first and the last frame of speech; nothing when nobody spoke. */
export function findSpeech(samples: Float32Array): [first: number, last: number] | undefined {
  const count = Math.floor((samples.length - FRAME) / HOP) + 1;
  if (count < SHORTEST_SPEECH) return undefined;
  const levels = Float32Array.from({length: count}, (_, frame) => loudness(samples, frame * HOP));
  const sorted = levels.toSorted();
  const loudest = sorted[Math.floor(count * 0.98)] ?? 0;
  if (loudest < SILENCE_DB) return undefined;
  const noise = Math.max(sorted[Math.floor(count / 10)] ?? 0, NOISE_FLOOR_DB);
  const overNoise = Math.min(OVER_NOISE_DB, (loudest - noise) / 3);
  const limit = Math.max(noise + overNoise, loudest - UNDER_LOUDEST_DB);

  // The loud stretches on either side of the loudest moment belong to it, up to a long pause.
  const sounds = loudStretches(levels, limit);
  const peak = levels.indexOf(Math.max(...levels));
  const middle = Math.max(
    0,
    sounds.findIndex(([from, to]) => from <= peak && peak <= to),
  );
  const isNear = (earlier = [0, 0], later = [0, 0]) =>
    (later[0] ?? 0) - (earlier[1] ?? 0) <= LONGEST_PAUSE;
  let [first, last] = [middle, middle];
  while (first > 0 && isNear(sounds[first - 1], sounds[first])) first--;
  while (last < sounds.length - 1 && isNear(sounds[last], sounds[last + 1])) last++;
  let [start, end] = [sounds[first]?.[0] ?? 0, sounds[last]?.[1] ?? 0];
  const softest = Math.max(noise + EDGE_OVER_NOISE_DB, loudest - UNDER_LOUDEST_DB);
  while ((levels[start - 1] ?? softest) > softest) start--;
  while ((levels[end + 1] ?? softest) > softest) end++;
  return end - start + 1 < SHORTEST_SPEECH ? undefined : [start, end];
}

/** A click is too short to be a sound; a dip within one is too short to end it. */
function loudStretches(levels: Float32Array, limit: number): [from: number, to: number][] {
  const stretches: [number, number][] = [];
  for (const [frame, level] of levels.entries()) {
    if (level < limit) continue;
    const current = stretches.at(-1);
    if (current && frame - current[1] < SHORTEST_SOUND) current[1] = frame;
    else stretches.push([frame, frame]);
  }
  return stretches.filter(([from, to]) => to - from + 1 >= SHORTEST_SOUND);
}

function loudness(samples: Float32Array, start: number): number {
  let power = 1e-10;
  let before = samples[start - 1] ?? 0;
  for (const sample of samples.subarray(start, start + FRAME)) {
    power += (sample - 0.9 * before) ** 2;
    before = sample;
  }
  return 10 * Math.log10(power / FRAME);
}
