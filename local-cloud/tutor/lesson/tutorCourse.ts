import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {unzipSync} from 'fflate';
import {
  TUTOR_SCRIPT,
  TUTOR_VOICE,
  type TutorLine,
  type TutorScript,
  tutorSoundName,
  waysToSay,
} from '../../../sample-course/lib/tutorScript';
import type {CourseContent} from '../../content/courseContent';
import type {RecordedLine} from '../../speech/ears/ears';
import {SAMPLE_RATE} from '../../speech/ears/findSpeech';
import {SoundDecoder} from '../../speech/ears/soundDecoder';
import {concatenate} from '../samples';
import {phrasesOf, type Script} from './reply';
import {type VisemeTrack, visemesOf} from './visemes';

/** The tutor teaches only this one. */
const LANGUAGE = 'th';
const PAUSE = new Float32Array(0.2 * SAMPLE_RATE);

/** One line as it is heard and seen; times in ms. */
interface Utterance {
  samples: Float32Array;
  duration: number;
  visemes: VisemeTrack;
}

/** What the tutor has to say, as `npm run course` made it. */
export class TutorCourse {
  private readonly decoder = new SoundDecoder();
  private recordings: Record<string, Uint8Array> | undefined;
  private lines: RecordedLine[] | undefined;

  constructor(
    private readonly folder: string,
    private readonly content: CourseContent,
  ) {}

  find(lessonId: string): Script | undefined {
    const {lessons, remarks} = this.readScript();
    const lesson = Object.hasOwn(lessons, lessonId) ? lessons[lessonId] : undefined;
    return lesson && {id: lessonId, lesson, remarks};
  }

  /** How a line sounds: the English before the Thai, whose meaning is only written. */
  async speak({text, phrase}: TutorLine): Promise<Utterance> {
    const sounds: Float32Array[] = [];
    const visemes: VisemeTrack = [];
    let duration = 0;
    const [thai] = phrase ? waysToSay(phrase) : [];
    for (const [part, letters] of [
      [text, text],
      [thai?.th, thai?.ro],
    ]) {
      const mp3 = part && this.recordingOf(part);
      if (!mp3) continue;
      const sound = await this.decoder.decode(mp3);
      for (const [time, viseme] of visemesOf(letters ?? '', sound)) {
        visemes.push([duration + time, viseme]);
      }
      sounds.push(sound, PAUSE);
      duration += ((sound.length + PAUSE.length) * 1000) / SAMPLE_RATE;
    }
    return {samples: concatenate(sounds), duration, visemes};
  }

  /** What the ears can tell apart; the same list at every call. */
  recordedLines(): readonly RecordedLine[] {
    this.lines ??= [
      ...this.phrases().flatMap(text => {
        const mp3 = this.recordingOf(text);
        return mp3 ? [{text, mp3}] : [];
      }),
      ...this.content
        .recordedLines(LANGUAGE)
        .map(line => ({...line, text: line.text.replaceAll(' ', '')})),
    ];
    return this.lines;
  }

  private phrases(): string[] {
    const {lessons, remarks} = this.readScript();
    const phrases = Object.entries(lessons).flatMap(([id, lesson]) =>
      phrasesOf({id, lesson, remarks}),
    );
    return [...new Set(phrases.map(({th}) => th))];
  }

  private recordingOf(text: string): Uint8Array | undefined {
    this.recordings ??= unzipSync(readFileSync(join(this.folder, TUTOR_VOICE)));
    return this.recordings[`${tutorSoundName(text)}.mp3`];
  }

  private readScript(): TutorScript {
    return JSON.parse(readFileSync(join(this.folder, TUTOR_SCRIPT), 'utf8'));
  }
}
