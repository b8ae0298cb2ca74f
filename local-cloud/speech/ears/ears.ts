import {distance, LONGEST_WORD} from './distance';
import {lettersOf} from './names';
import {SoundDecoder} from './soundDecoder';
import {type Sounds, soundsOf} from './sounds';
import {distanceOfOthers, strangeness, usualWord} from './usual';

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
/** So much nearer than other words, it was said, even if its end was swallowed. */
const SURE_WORD = 0.7;
/** Whoever says only a part is clearly nearer to such a part of the recording than to all of it. */
const BEGINNINGS = [0.4, 0.5, 0.6, 0.7, 0.8];
const ENDS = [0.4, 0.5, 0.6];
/** Has to be much nearer, for a microphone that starts late also misses the first syllable. */
const LONGEST_END = 0.7;
const CLEARLY_NEARER = {sentence: 0.97, word: 0.9, longestEnd: 0.91};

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
    for (const line of this.linesWith(language, expected)) await this.soundsIn(line, language);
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
      const known = await this.soundsIn(line, language);
      const far = known ? howFar(spoken, known, line.text) : Infinity;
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

  private async soundsIn(line: RecordedLine, language: string): Promise<Sounds | undefined> {
    const known = usualWord(language, line.text) ?? this.known.get(line);
    if (known) return known;
    const sounds = this.decoder.decode(line.mp3).then(soundsOf);
    this.known.set(line, sounds);
    return sounds;
  }
}

/** Up to 1 the text counts as spoken. */
function howFar(spoken: Sounds, known: Sounds, text: string): number {
  const whole = distance(spoken, known);
  if (whole === Infinity) return Infinity;
  const isShort = known.length <= LONGEST_WORD;
  const isOnly = (part: Sounds, nearer = CLEARLY_NEARER[isShort ? 'word' : 'sentence']) =>
    distance(spoken, part) < nearer * whole;
  const lengthOf = (part: number) => Math.round(part * known.length);
  const others = isShort ? distanceOfOthers(spoken, known) : 0;
  const isSure = whole < SURE_WORD * others;
  if (!isSure && BEGINNINGS.some(part => isOnly(known.slice(0, lengthOf(part))))) return Infinity;
  if (!isShort || text.includes(' ')) {
    if (ENDS.some(part => isOnly(known.slice(-lengthOf(part))))) return Infinity;
    if (isOnly(known.slice(-lengthOf(LONGEST_END)), CLEARLY_NEARER.longestEnd)) return Infinity;
  }
  const usual = 0.75 * strangeness(spoken) + 0.25 * strangeness(known);
  if (!isShort) return whole / (FARTHEST_SENTENCE * usual);
  const {fromSounds, fromWords} = FARTHEST_WORD;
  return whole / Math.min(fromSounds * usual, fromWords * others);
}
