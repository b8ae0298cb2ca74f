import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {difference, distance} from './distance';
import {nameOf} from './names';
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

/** Each stands behind the lengths of its name and of its sounds. */
function readWords(file: Buffer): Map<string, Sounds> {
  const words = new Map<string, Sounds>();
  for (let place = 0; place < file.length; ) {
    const [nameLength = 0, count = 0] = file.subarray(place, place + 2);
    const start = place + 2 + nameLength;
    const end = start + count * SOUND_SIZE;
    words.set(file.toString('utf8', place + 2, start), readSounds(file.subarray(start, end)));
    place = end;
  }
  return words;
}

/** A word or a short sentence of the course as several voices say it. */
export const usualWord = (language: string, text: string): Sounds | undefined =>
  usualWords.get(nameOf(language, text));

/** How far sounds are from those that people make in any text: farther in noise, or in a rare voice. */
export function strangeness(sounds: Sounds): number {
  const distances = sounds.map(sound =>
    Math.min(...usualSounds.map(usual => difference(sound, usual))),
  );
  return distances.reduce((sum, value) => sum + value, 0) / sounds.length;
}

const SOME = 5;

/** How far those words are from a spoken one that are most like it, beside the one that is expected. */
export function distanceOfOthers(spoken: Sounds, expected: Sounds): number {
  const nearest = [...usualWords.values()]
    .filter(word => word !== expected)
    .map(word => distance(spoken, word))
    .filter(far => far < Infinity)
    .sort((a, b) => a - b)
    .slice(0, SOME);
  return nearest.reduce((sum, far) => sum + far, 0) / Math.max(1, nearest.length);
}
