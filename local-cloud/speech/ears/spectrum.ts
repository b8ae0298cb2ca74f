import {FRAME, SAMPLE_RATE} from './findSpeech';

const FFT_SIZE = 512;
/** Into how many bands the ear divides what it hears. */
export const BANDS = 26;
const LOWEST_HZ = 120;
const HIGHEST_HZ = 6500;

const WINDOW = Float64Array.from(
  {length: FRAME},
  (_, place) => 0.54 - 0.46 * Math.cos((2 * Math.PI * place) / (FRAME - 1)),
);
const real = new Float64Array(FFT_SIZE);
const imaginary = new Float64Array(FFT_SIZE);

/**
 * How much sound one frame has in each band that the ear tells apart. A longer or shorter throat
 * shifts a voice's bands; `warp` shifts them back.
 */
export function bandEnergies(samples: Float32Array, start: number, warp: number): number[] {
  real.fill(0);
  imaginary.fill(0);
  let before = samples[start - 1] ?? samples[start] ?? 0;
  for (const [place, weight] of WINDOW.entries()) {
    const sample = samples[start + place] ?? 0;
    real[place] = (sample - 0.97 * before) * weight;
    before = sample;
  }
  transform(real, imaginary);
  return bandsFor(warp).map(({from, weights}) => {
    let energy = 1e-7;
    for (const [place, weight] of weights.entries()) {
      energy += weight * ((real[from + place] ?? 0) ** 2 + (imaginary[from + place] ?? 0) ** 2);
    }
    return Math.log(energy);
  });
}

interface Band {
  from: number;
  weights: number[];
}
const bandsByWarp = new Map<number, Band[]>();

function bandsFor(warp: number): Band[] {
  const known = bandsByWarp.get(warp);
  if (known) return known;
  const bands = Array.from({length: BANDS}, (_, band) => createBand(band, warp));
  bandsByWarp.set(warp, bands);
  return bands;
}

/** A triangle over its neighbours' middles; all are equally wide to the ear. */
function createBand(band: number, warp: number): Band {
  const toMel = (hz: number) => 1127 * Math.log(1 + hz / 700);
  const toHz = (mel: number) => 700 * (Math.exp(mel / 1127) - 1);
  const [low, high] = [toMel(LOWEST_HZ), toMel(HIGHEST_HZ)];
  const corner = (place: number) => {
    const hz = toHz(low + ((high - low) * place) / (BANDS + 1)) * warp;
    return (Math.min(hz, SAMPLE_RATE / 2 - 50) * FFT_SIZE) / SAMPLE_RATE;
  };
  const [left, top, right] = [corner(band), corner(band + 1), corner(band + 2)];
  const from = Math.ceil(left);
  const weights = Array.from({length: Math.floor(right) - from + 1}, (_, place) => {
    const at = from + place;
    return Math.max(0, at < top ? (at - left) / (top - left) : (right - at) / (right - top));
  });
  return {from, weights};
}

const COSINES = Float64Array.from({length: FFT_SIZE / 2}, (_, place) =>
  Math.cos((-2 * Math.PI * place) / FFT_SIZE),
);
const SINES = Float64Array.from({length: FFT_SIZE / 2}, (_, place) =>
  Math.sin((-2 * Math.PI * place) / FFT_SIZE),
);

/** The fast Fourier transform, in place. */
function transform(re: Float64Array, im: Float64Array): void {
  const size = re.length;
  const at = (values: Float64Array, place: number) => values[place] ?? 0;
  for (let i = 1, j = 0; i < size; i++) {
    let bit = size >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) [re[i], re[j], im[i], im[j]] = [at(re, j), at(re, i), at(im, j), at(im, i)];
  }
  for (let length = 2; length <= size; length <<= 1) {
    const half = length / 2;
    for (let k = 0; k < half; k++) {
      const [cos, sin] = [at(COSINES, (k * size) / length), at(SINES, (k * size) / length)];
      for (let i = k; i < size; i += length) {
        const j = i + half;
        const x = at(re, j) * cos - at(im, j) * sin;
        const y = at(re, j) * sin + at(im, j) * cos;
        re[j] = at(re, i) - x;
        im[j] = at(im, i) - y;
        re[i] = at(re, i) + x;
        im[i] = at(im, i) + y;
      }
    }
  }
}
