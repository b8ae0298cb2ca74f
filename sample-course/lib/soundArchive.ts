import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {unzipSync, zipSync} from 'fflate';
import {runTasks} from '@/lib/runTasks';
import {SOURCES} from './folders';
import type {Speech, Synthesiser} from './speech';
import {MAN} from './unit';

/** The sounds of an archive by name. */
export type Sounds = Record<string, Speech>;

/** What the sounds of an archive say, by name. */
export type Spoken = Record<string, string>;

/** Files that are the same from one run to the next need the same time. */
const FILE_TIME = new Date(2026, 0, 1);
const SPEAKERS_AT_ONCE = 4;

/** Says what changed since the archive was made, and takes over the rest. */
export async function makeArchive(
  archive: string,
  sounds: Sounds,
  before: Spoken,
  synthesiser: Synthesiser,
): Promise<Uint8Array> {
  const old = existsSync(archive) ? unzipSync(readFileSync(archive)) : {};
  const names = Object.keys(sounds);
  const files = await runTasks(
    names.map(name => async (): Promise<Uint8Array> => {
      const speech = sounds[name] as Speech;
      const recording = join(SOURCES, 'recordings', speech.language, `${name}.mp3`);
      if (existsSync(recording)) return readFileSync(recording);
      const known = old[`${name}.mp3`];
      return known && before[name] === describe(speech) ? known : synthesiser.say(speech);
    }),
    SPEAKERS_AT_ONCE,
  );
  const entries = names.map((name, index) => [`${name}.mp3`, files[index] as Uint8Array]);
  return zipFiles(Object.fromEntries(entries));
}

/** Sounds and pictures are packed already. */
export const zipFiles = (files: Record<string, Uint8Array>) =>
  zipSync(files, {level: 0, mtime: FILE_TIME});

export const describeSounds = (sounds: Sounds): Spoken =>
  Object.fromEntries(Object.entries(sounds).map(([name, speech]) => [name, describe(speech)]));

const describe = ({text, transcript, speaker}: Speech) =>
  `${speaker === MAN ? 'man' : 'woman'}: ${transcript ?? text}`;
