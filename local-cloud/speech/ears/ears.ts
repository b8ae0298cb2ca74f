import {distance, LONGEST_WORD} from './distance';
import {SoundDecoder} from './soundDecoder';
import {type Sounds, soundsOf} from './sounds';
import {distanceOfOthers, strangeness} from './usual';

/** A text that the ears know by its recording. */
export interface RecordedLine {
  text: string;
  mp3: Uint8Array;
}

export interface Heard {
  /** Which of the expected texts it was; nothing when it was something else. */
  text?: string;
}

/**
 * A sentence was spoken if its recording is about as near as the nearest sounds of any text. Nearer
 * would turn away people, farther would let in other texts.
 */
const FARTHEST_SENTENCE = 1.25;
/** A word has too few sounds for that. It also has to be about as near as the words that are most like it. */
const FARTHEST_WORD = {fromSounds: 1.4, fromWords: 1.09};
/** Whoever says only a part is clearly nearer to such a part of the recording than to all of it. */
const BEGINNINGS = [0.4, 0.5, 0.6, 0.7, 0.8];
/** Not longer, for a microphone that starts late misses the first syllable. */
const ENDS = [0.4, 0.5, 0.6];
const CLEARLY_NEARER = {sentence: 0.97, word: 0.9};

/**
 * Compares what somebody says with recordings. That tells one text from another, but not a good
 * pronunciation from a poor one.
 */
export class Ears {
  private readonly decoder = new SoundDecoder();
  private readonly known = new Map<RecordedLine, Promise<Sounds | undefined>>();

  /** @param linesOf gives the same lines at every call */
  constructor(private readonly linesOf: (language: string) => readonly RecordedLine[]) {}

  /** Hears the recordings that `listen` will need, so that its answer comes at once. */
  async prepare(language: string, expected: readonly string[]): Promise<void> {
    for (const line of this.linesWith(language, expected)) await this.soundsIn(line);
  }

  /**
   * @param expected what the speaker may have said
   * @returns nothing when nobody spoke
   */
  async listen(
    samples: Float32Array,
    language: string,
    expected: readonly string[],
  ): Promise<Heard | undefined> {
    const spoken = await soundsOf(samples);
    if (!spoken) return undefined;
    const heard: Heard = {};
    let nearest = 1;
    for (const line of this.linesWith(language, expected)) {
      const known = await this.soundsIn(line);
      const far = known ? howFar(spoken, known) : Infinity;
      if (far > nearest) continue;
      nearest = far;
      heard.text = line.text;
    }
    return heard;
  }

  private linesWith(language: string, expected: readonly string[]): RecordedLine[] {
    const wanted = new Set(expected.map(lettersOf));
    return this.linesOf(language).filter(({text}) => wanted.has(lettersOf(text)));
  }

  private soundsIn(line: RecordedLine): Promise<Sounds | undefined> {
    const known = this.known.get(line);
    if (known) return known;
    const sounds = this.decoder.decode(line.mp3).then(soundsOf);
    this.known.set(line, sounds);
    return sounds;
  }
}

/** Up to 1 the text counts as spoken. */
function howFar(spoken: Sounds, known: Sounds): number {
  const whole = distance(spoken, known);
  if (whole === Infinity) return Infinity;
  const isWord = known.length <= LONGEST_WORD;
  const nearer = whole * CLEARLY_NEARER[isWord ? 'word' : 'sentence'];
  const isOnly = (part: Sounds) => distance(spoken, part) < nearer;
  const lengthOf = (part: number) => Math.round(part * known.length);
  if (BEGINNINGS.some(part => isOnly(known.slice(0, lengthOf(part))))) return Infinity;
  const usual = 0.75 * strangeness(spoken) + 0.25 * strangeness(known);
  if (isWord) {
    const {fromSounds, fromWords} = FARTHEST_WORD;
    const others = distanceOfOthers(spoken, known);
    return whole / Math.min(fromSounds * usual, fromWords * others);
  }
  if (ENDS.some(part => isOnly(known.slice(-lengthOf(part))))) return Infinity;
  return whole / (FARTHEST_SENTENCE * usual);
}

const lettersOf = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{M}\p{N}]/gu, '');
