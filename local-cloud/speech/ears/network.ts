import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {setImmediate} from 'node:timers/promises';
import type {Spectrum} from './spectrum';

/** What the network sees: `depth` numbers for each band of each moment. */
interface Picture {
  moments: number;
  bands: number;
  depth: number;
  /** With an empty band at either side. */
  values: Float32Array;
}

/** Looks at some neighbouring moments and bands at a time, and finds `offsets.length` numbers. */
interface Layer {
  moments: number;
  bands: number;
  weights: Float32Array;
  offsets: Float32Array;
}

const BANDS = [1, 3];
const MOMENTS = [3, 1];
/** Each block of layers ends by keeping the strongest of so many moments and bands. */
const BLOCKS = [
  {depth: 24, looks: [[3, 3], BANDS, MOMENTS], strongestOf: [2, 2]},
  {depth: 48, looks: [BANDS, MOMENTS, BANDS, MOMENTS], strongestOf: [1, 2]},
  {depth: 72, looks: [BANDS, MOMENTS, BANDS, MOMENTS], strongestOf: [2, 2]},
  {depth: 96, looks: [BANDS, MOMENTS, BANDS, MOMENTS], strongestOf: [1, 2]},
  {depth: 96, looks: [BANDS, MOMENTS, BANDS, MOMENTS], strongestOf: [2, 2]},
  {looks: [MOMENTS]},
];

/** The README beside this file tells where it comes from. */
const file = readFileSync(join(__dirname, 'network.bin'));
let read = 0;
const blocks = BLOCKS.map(({depth, looks, strongestOf}, place) => ({
  strongestOf,
  layers: looks.map(([moments = 1, bands = 1], look) => {
    const inputs = (look > 0 ? depth : BLOCKS[place - 1]?.depth) ?? 1;
    return readLayer(moments, bands, inputs, depth);
  }),
}));

/** For each output a scale, an offset, and its weights as small whole numbers. */
function readLayer(moments: number, bands: number, inputs: number, depth?: number): Layer {
  const size = moments * bands * inputs;
  // The last layer gives as many numbers as the file has left.
  const outputs = depth ?? (file.length - read) / (8 + size);
  const weights = new Float32Array(outputs * size);
  const offsets = new Float32Array(outputs);
  for (let output = 0; output < outputs; output++) {
    const scale = file.readFloatLE(read);
    offsets[output] = file.readFloatLE(read + 4);
    read += 8;
    for (let place = 0; place < size; place++) {
      weights[output * size + place] = scale * file.readInt8(read++);
    }
  }
  return {moments, bands, weights, offsets};
}

/** How many numbers the network gives for a moment. */
export const SOUND_SIZE = blocks.at(-1)?.layers.at(-1)?.offsets.length ?? 0;

/** How many moments of a spectrum the network needs for its first answer; then one for each 8. */
export const VIEW = 76;

/** Says in some numbers what each moment sounds like, whoever speaks. */
export async function recognise(spectra: Spectrum[]): Promise<Float32Array[]> {
  let picture = createPicture(spectra.length, spectra[0]?.length ?? 0, 1);
  for (const [moment, spectrum] of spectra.entries()) {
    picture.values.set(spectrum, placeOf(picture, moment, 0));
  }
  for (const {layers, strongestOf} of blocks) {
    for (const layer of layers) {
      picture = look(picture, layer);
      await setImmediate(); // others want to be served, too
      if (strongestOf) bend(picture.values);
    }
    if (strongestOf) picture = keepStrongest(picture, strongestOf);
  }
  const {moments, depth, values} = picture;
  return Array.from({length: moments}, (_, moment) => {
    const start = placeOf(picture, moment, 0);
    return values.slice(start, start + depth);
  });
}

const createPicture = (moments: number, bands: number, depth: number): Picture => ({
  moments,
  bands,
  depth,
  values: new Float32Array(moments * (bands + 2) * depth),
});

const placeOf = ({bands, depth}: Picture, moment: number, band: number) =>
  (moment * (bands + 2) + band + 1) * depth;

function look(from: Picture, {moments, bands, weights, offsets}: Layer): Picture {
  const {values} = from;
  const to = createPicture(from.moments - moments + 1, from.bands, offsets.length);
  const nextMoment = placeOf(from, 1, 0) - placeOf(from, 0, 0);
  const width = bands * from.depth;
  const size = moments * width;
  for (let moment = 0; moment < to.moments; moment++) {
    for (let band = 0; band < to.bands; band++) {
      const start = placeOf(from, moment, band - (bands - 1) / 2);
      const target = placeOf(to, moment, band);
      // Four outputs at a time are quicker than one after the other.
      for (let output = 0; output < to.depth; output += 4) {
        let a = offsets[output] ?? 0;
        let b = offsets[output + 1] ?? 0;
        let c = offsets[output + 2] ?? 0;
        let d = offsets[output + 3] ?? 0;
        let weight = output * size;
        for (let row = start; row < start + moments * nextMoment; row += nextMoment) {
          for (let place = row; place < row + width; place++) {
            const value = values[place] ?? 0;
            a += value * (weights[weight] ?? 0);
            b += value * (weights[weight + size] ?? 0);
            c += value * (weights[weight + 2 * size] ?? 0);
            d += value * (weights[weight + 3 * size] ?? 0);
            weight++;
          }
        }
        to.values[target + output] = a;
        to.values[target + output + 1] = b;
        to.values[target + output + 2] = c;
        to.values[target + output + 3] = d;
      }
    }
  }
  return to;
}

/** What speaks against something counts less than what speaks for it. */
function bend(values: Float32Array): void {
  for (let place = 0; place < values.length; place++) {
    const value = values[place] ?? 0;
    if (value < 0) values[place] = Math.max(0.2 * value, -0.4);
  }
}

function keepStrongest(from: Picture, [moments = 1, bands = 1]: number[]): Picture {
  const to = createPicture(Math.floor(from.moments / moments), from.bands / bands, from.depth);
  for (let moment = 0; moment < to.moments; moment++) {
    for (let band = 0; band < to.bands; band++) {
      const target = placeOf(to, moment, band);
      to.values.fill(-Infinity, target, target + to.depth);
      for (let other = 0; other < moments * bands; other++) {
        const source = placeOf(
          from,
          moment * moments + Math.floor(other / bands),
          band * bands + (other % bands),
        );
        for (let place = 0; place < to.depth; place++) {
          const value = from.values[source + place] ?? 0;
          if (value > (to.values[target + place] ?? 0)) to.values[target + place] = value;
        }
      }
    }
  }
  return to;
}
