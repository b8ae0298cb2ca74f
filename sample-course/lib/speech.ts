import {execFile} from 'node:child_process';
import {cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {promisify} from 'node:util';
import type {Language} from './languages';
import {thaiPhonemes} from './thaiPhonemes';
import {MAN, type Speaker} from './unit';

/** What to say, and in whose voice. */
export interface Speech {
  language: Language;
  text: string;
  transcript?: string;
  speaker: Speaker;
}

/**
 * The synthesiser has no Thai voice that can read; it spells the letters out. This one is given
 * sounds instead, with the tones of Shan, the nearest relative that it knows.
 */
const THAI_VOICE = `name ThaiCourse
language thx
phonemes shn
dictionary th
pitch 62 165
`;

/** Words that the synthesiser reads with the sound of their other meaning, in its phonemes. */
const ENGLISH_SOUNDS: Record<string, string> = {
  close: "[[kl'oUz]]",
  excuse: "[[Ekskj'u:z]]",
  lives: "[[l'Ivz]]",
  use: "[[j'u:z]]",
};

const respell = (text: string) =>
  text.replace(
    /\b(?:close|excuse|lives|use)\b/gi,
    word => ENGLISH_SOUNDS[word.toLowerCase()] ?? word,
  );

const run = promisify(execFile);

/** Speaks with eSpeak NG, and packs the result small with SoX and LAME (all from Debian). */
export class Synthesiser {
  private readonly folder = mkdtempSync(join(tmpdir(), 'course-speech-'));
  private spoken = 0;

  static async start(): Promise<Synthesiser> {
    const {stdout} = await run('espeak-ng', ['--version']);
    const data = /Data at: (.+)/.exec(stdout)?.[1]?.trim() ?? '';
    const synthesiser = new Synthesiser();
    const copy = join(synthesiser.folder, 'espeak-ng-data');
    cpSync(data, copy, {recursive: true});
    writeFileSync(join(copy, 'lang/tai/thx'), THAI_VOICE);
    return synthesiser;
  }

  async say({language, text, transcript, speaker}: Speech): Promise<Uint8Array> {
    const file = join(this.folder, String(this.spoken++));
    const [raw, clean, small] = [`${file}.raw.wav`, `${file}.wav`, `${file}.mp3`];
    const isThai = language === 'th';
    const voice = `${isThai ? 'thx' : language}${speaker === MAN ? '' : '+f2'}`;
    const words = isThai
      ? thaiPhonemes(transcript ?? '')
      : language === 'en'
        ? respell(text)
        : text;
    const speed = isThai ? '125' : '140';
    await run('espeak-ng', [`--path=${this.folder}`, '-v', voice, '-s', speed, '-w', raw, words]);
    const trimStart = ['silence', '1', '0.01', '1%'];
    const trim = [...trimStart, 'reverse', ...trimStart, 'reverse', 'pad', '0.03', '0.12'];
    await run('sox', [raw, '-r', '22050', '-c', '1', clean, ...trim, 'norm', '-2']);
    await run('lame', ['--quiet', '-m', 'm', '-b', '32', clean, small]);
    return readFileSync(small);
  }

  stop() {
    rmSync(this.folder, {recursive: true, force: true});
  }
}
