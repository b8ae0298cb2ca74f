import {findSpeech, HOP} from './findSpeech';
import {BANDS, bandEnergies} from './spectrum';

/** How speech sounds from moment to moment, whoever says it and however loud. */
export type Features = Float32Array[];

const CEPSTRA = 12;

/** Nothing when nobody spoke. */
export function speechFeatures(samples: Float32Array, warp = 1): Features | undefined {
  const speech = findSpeech(samples);
  if (!speech) return undefined;
  const [first, last] = speech;
  const shapes = Array.from({length: last - first + 1}, (_, frame) =>
    spectralShape(bandEnergies(samples, (first + frame) * HOP, warp)),
  );
  normalise(shapes);
  return withChanges(shapes);
}

const WAVES = Array.from({length: CEPSTRA}, (_, wave) =>
  Float64Array.from({length: BANDS}, (_, band) =>
    Math.cos((Math.PI * (wave + 1) * (band + 0.5)) / BANDS),
  ),
);

/** A few numbers for the form of a spectrum; its fine lines are only the pitch. */
const spectralShape = (energies: number[]): Float32Array =>
  Float32Array.from(WAVES, wave =>
    energies.reduce((sum, energy, band) => sum + energy * (wave[band] ?? 0), 0),
  );

/** Takes out the colour of voice and microphone: each number varies around 0 by 1. */
function normalise(shapes: Features): void {
  for (let wave = 0; wave < CEPSTRA; wave++) {
    const values = shapes.map(shape => shape[wave] ?? 0);
    const mean = values.reduce((sum, value) => sum + value, 0) / values.length;
    const variance = values.reduce((sum, value) => sum + (value - mean) ** 2, 0) / values.length;
    const spread = Math.sqrt(Math.max(variance, 1e-6));
    for (const shape of shapes) shape[wave] = ((shape[wave] ?? 0) - mean) / spread;
  }
}

/** Adds how each number changes; every second frame is enough. */
function withChanges(shapes: Features): Features {
  const at = (frame: number, wave: number) =>
    shapes[Math.min(Math.max(frame, 0), shapes.length - 1)]?.[wave] ?? 0;
  return Array.from({length: Math.ceil(shapes.length / 2)}, (_, place) => {
    const frame = 2 * place;
    return Float32Array.from({length: 2 * CEPSTRA}, (_, number) => {
      const wave = number % CEPSTRA;
      return number < CEPSTRA
        ? (at(frame - 1, wave) + 2 * at(frame, wave) + at(frame + 1, wave)) / 4
        : (at(frame + 3, wave) - at(frame - 3, wave)) * 0.7;
    });
  });
}
