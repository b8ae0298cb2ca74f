import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {difference, distance} from './distance';
import {SOUND_SIZE} from './network';
import {directionOf, type Sounds} from './sounds';

const readUsual = (name: string) => readFileSync(join(__dirname, name));

const readSounds = (bytes: Buffer): Sounds =>
  Array.from({length: bytes.length / SOUND_SIZE}, (_, place) =>
    directionOf(
      Float32Array.from(
        new Int8Array(bytes.subarray(place * SOUND_SIZE, (place + 1) * SOUND_SIZE)),
      ),
    ),
  );

const usualSounds = readSounds(readUsual('usualSounds.bin'));
const usualWords = readWords(readUsual('usualWords.bin'));

/** Each stands behind the number of its sounds. */
function readWords(file: Buffer): Sounds[] {
  const words: Sounds[] = [];
  for (let place = 0; place < file.length; ) {
    const end = place + 1 + (file[place] ?? 0) * SOUND_SIZE;
    words.push(readSounds(file.subarray(place + 1, end)));
    place = end;
  }
  return words;
}

/** How far sounds are from those that people make in any text: farther in noise, or in a rare voice. */
export function strangeness(sounds: Sounds): number {
  const distances = sounds.map(sound =>
    Math.min(...usualSounds.map(usual => difference(sound, usual))),
  );
  return distances.reduce((sum, value) => sum + value, 0) / sounds.length;
}

const SOME = 5;
const SAME = 0.1;

/** How far those words are from a spoken one that are most like it, beside the one that is expected. */
export function distanceOfOthers(spoken: Sounds, expected: Sounds): number {
  const nearest = usualWords
    .map(word => ({word, far: distance(spoken, word)}))
    .filter(({far}) => far < Infinity)
    .sort((a, b) => a.far - b.far)
    .filter(({word}, place) => place > 2 * SOME || distance(word, expected) > SAME)
    .slice(0, SOME);
  return nearest.reduce((sum, {far}) => sum + far, 0) / Math.max(1, nearest.length);
}
