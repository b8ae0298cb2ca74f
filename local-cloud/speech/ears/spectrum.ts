import {FRAME, SAMPLE_RATE} from './findSpeech';

const FFT_SIZE = 512;
/** Into how many bands the ear divides what it hears. */
const BANDS = 32;
const LOWEST_HZ = 60;
const HIGHEST_HZ = 3800;
const FAINTEST = 0.001;

/** How loud each band is. */
export type Spectrum = Float32Array;

export const SILENCE: Spectrum = new Float32Array(BANDS).fill(Math.log(FAINTEST));

const WINDOW = Float64Array.from(
  {length: FRAME},
  (_, place) => 0.5 - 0.5 * Math.cos((2 * Math.PI * place) / FRAME),
);
const real = new Float64Array(FFT_SIZE);
const imaginary = new Float64Array(FFT_SIZE);

/** @param volume by which the samples are made louder */
export function spectrumAt(samples: Float32Array, start: number, volume: number): Spectrum {
  real.fill(0);
  imaginary.fill(0);
  for (const [place, weight] of WINDOW.entries()) {
    real[place] = (samples[start + place] ?? 0) * volume * weight;
  }
  transform(real, imaginary);
  return Float32Array.from(bands, ({from, weights}) => {
    let loudness = FAINTEST;
    for (const [place, weight] of weights.entries()) {
      loudness += weight * Math.hypot(real[from + place] ?? 0, imaginary[from + place] ?? 0);
    }
    return Math.log(loudness);
  });
}

const toMel = (hz: number) => 1127 * Math.log(1 + hz / 700);
const toHz = (mel: number) => 700 * (Math.exp(mel / 1127) - 1);
const BAND_WIDTH = (toMel(HIGHEST_HZ) - toMel(LOWEST_HZ)) / (BANDS + 1);

/** Each band is a triangle over its neighbours' middles; all are equally wide to the ear. */
const bands = Array.from({length: BANDS}, (_, band) => {
  const middle = toMel(LOWEST_HZ) + (band + 1) * BAND_WIDTH;
  const placeOf = (mel: number) => (toHz(mel) * FFT_SIZE) / SAMPLE_RATE;
  const from = Math.ceil(placeOf(middle - BAND_WIDTH));
  const to = Math.floor(placeOf(middle + BAND_WIDTH));
  const weights = Array.from({length: to - from + 1}, (_, place) => {
    const mel = toMel(((from + place) * SAMPLE_RATE) / FFT_SIZE);
    return 1 - Math.abs(mel - middle) / BAND_WIDTH;
  });
  return {from, weights};
});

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
