import {setImmediate} from 'node:timers/promises';
import {distance} from './distance';
import {type Features, speechFeatures} from './features';
import {SoundDecoder} from './soundDecoder';

/** A text that the ears know by its recording. */
export interface RecordedLine {
  text: string;
  mp3: Uint8Array;
}

export interface Heard {
  /** The expected text, or else the one that sounds closest. */
  text: string;
  isExpected: boolean;
  /** 0 to 1: how many of the other texts sound less like it. */
  confidence: number;
}

/** Throats longer and shorter than the one that spoke the recordings. */
const WARPS = [0.8, 0.87, 0.94, 1, 1.07, 1.15, 1.24];
/** The expected text was spoken unless more than this part of the others sounds closer. */
const OTHERS_CLOSER = 0.15;
/** Enough to compare the expected text with, and quick. */
const MOST_OTHERS = 100;

/**
 * Compares what somebody says with recordings. That tells one text from another, but not a good
 * pronunciation from a poor one.
 */
export class Ears {
  private readonly decoder = new SoundDecoder();
  private readonly features = new Map<RecordedLine, Promise<Features | undefined>>();

  /** @param linesOf gives the same lines at every call */
  constructor(private readonly linesOf: (language: string) => readonly RecordedLine[]) {}

  /** Hears the recordings that `listen` will need, so that its answer comes at once. */
  async prepare(language: string, expected: readonly string[]): Promise<void> {
    for (const line of this.linesToCompare(language, expected)) {
      if (this.features.has(line)) continue;
      await this.featuresOf(line);
      await setImmediate(); // others want to be served, too
    }
  }

  /** @param expected what the speaker was asked to say, as far as that is known */
  async listen(
    samples: Float32Array,
    language: string,
    expected: readonly string[],
  ): Promise<Heard | undefined> {
    const spoken = WARPS.map(warp => speechFeatures(samples, warp)).filter(
      features => features !== undefined,
    );
    const differences: {text: string; difference: number}[] = [];
    for (const line of this.linesToCompare(language, expected)) {
      const known = await this.featuresOf(line);
      const difference = known
        ? Math.min(...spoken.map(features => distance(features, known)))
        : Infinity;
      if (difference < Infinity) differences.push({text: line.text, difference});
    }
    const closest = differences.sort((a, b) => a.difference - b.difference);
    const wanted = new Set(expected.map(lettersOf));
    const rank = closest.findIndex(({text}) => wanted.has(lettersOf(text)));
    const confidence = 1 - rank / closest.length;
    const isExpected = rank >= 0 && confidence >= 1 - OTHERS_CLOSER;
    const found = closest[isExpected ? rank : 0];
    return found && {text: found.text, isExpected, confidence: isExpected ? confidence : 0.5};
  }

  private linesToCompare(language: string, expected: readonly string[]): RecordedLine[] {
    const wanted = new Set(expected.map(lettersOf));
    const lines = this.linesOf(language);
    const every = wanted.size ? Math.ceil(lines.length / MOST_OTHERS) : 1;
    return lines.filter(({text}, place) => place % every === 0 || wanted.has(lettersOf(text)));
  }

  private featuresOf(line: RecordedLine): Promise<Features | undefined> {
    const known = this.features.get(line);
    if (known) return known;
    const features = this.decoder.decode(line.mp3).then(samples => speechFeatures(samples));
    this.features.set(line, features);
    return features;
  }
}

const lettersOf = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{M}\p{N}]/gu, '');
