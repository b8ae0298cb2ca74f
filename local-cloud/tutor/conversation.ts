import {randomUUID} from 'node:crypto';
import {setTimeout as wait} from 'node:timers/promises';
import {z} from 'zod';
import type {TutorLine} from '../../sample-course/lib/tutorScript';
import type {Ears} from '../speech/ears/ears';
import {SOMETHING_ELSE} from '../speech/phraseResult';
import {
  type LearnerAction,
  type Progress,
  phrasesOf,
  reply,
  type Script,
  type TutorAct,
} from './lesson/reply';
import type {TutorCourse} from './lesson/tutorCourse';
import {findTyped} from './lesson/typedAnswer';
import {Listener} from './room/listener';
import type {Room, RoomListener} from './room/room';

const phrase = z.int().min(0).max(2);
const controlSchema = z.discriminatedUnion('type', [
  z.object({type: z.literal('supported')}),
  z.object({type: z.literal('offer_shown')}),
  z.object({type: z.enum(['start', 'skip', 'cancel', 'stop', 'continue', 'say_expected'])}),
  z.object({type: z.enum(['say', 'nudge']), phrase}),
]);

/** What outlasts a lost connection, and the end of the cloud. */
export interface Memory {
  read(): Progress | undefined;
  write(progress: Progress): void;
}

interface Parts {
  course: TutorCourse;
  ears: Ears;
  memory: Memory;
  script: Script;
}

const LANGUAGE = 'th';
/** The client tells the app what happens only from a moment after it can be reached. */
const SETTLE_MS = 500;

/** Holds a lesson with one learner: does what the lesson's rules say, and tells them what it hears. */
export class Conversation implements RoomListener {
  private readonly room: Room;
  private readonly microphone = new Listener();
  /** All that belong to the lesson: the ears tell similar ones apart only if they expect both. */
  private readonly phrases: string[];
  private progress: Progress;
  private isOver = false;
  /** What the app sends before the learner can hear the tutor. */
  private early: LearnerAction[] | undefined = [];
  /** Ends the sentence that the learner interrupts. */
  private turn = new AbortController();
  private talk: Promise<void> = Promise.resolve();

  constructor(
    openRoom: (listener: RoomListener) => Room,
    private readonly parts: Parts,
  ) {
    this.phrases = phrasesOf(parts.script).map(({th}) => th);
    this.progress = parts.memory.read() ?? {place: {at: 'start'}, canPractise: false};
    this.room = openRoom(this);
  }

  async begin(): Promise<void> {
    await this.room.open();
    await wait(SETTLE_MS);
    if (this.isOver) return;
    const early = this.early ?? [];
    this.early = undefined;
    for (const action of [{type: 'join'} as const, ...early]) this.take(action);
    await this.parts.ears.prepare(LANGUAGE, this.phrases);
  }

  onPacket(topic: string, payload: Uint8Array): void {
    if (topic !== 'practice_control') return;
    const control = controlSchema.parse(JSON.parse(Buffer.from(payload).toString()));
    if (control.type === 'supported') this.remember({...this.progress, canPractise: true});
    else if (control.type !== 'offer_shown') this.take(control);
  }

  onText(topic: string, text: string): void {
    if (topic !== 'lk.chat') return;
    this.take({type: 'answer', findIn: phrases => findTyped(text, phrases)});
  }

  onSound(opus: Buffer, time: number): void {
    this.microphone.hear(opus, time);
  }

  onClosed(): void {
    this.isOver = true;
    this.turn.abort();
    this.microphone.close();
  }

  private remember(progress: Progress): void {
    this.progress = progress;
    this.parts.memory.write(progress);
  }

  private take(action: LearnerAction): void {
    if (this.early) {
      this.early.push(action);
      return;
    }
    const answer = reply(this.parts.script, this.progress, action);
    if (!answer || this.isOver) return;
    this.remember({...this.progress, place: answer.place});
    this.turn.abort();
    this.turn = new AbortController();
    const {signal} = this.turn;
    this.talk = this.talk
      .then(() => this.answer(answer.acts, signal))
      .catch(error => console.error('The tutor lost the thread:', error));
  }

  private async answer(acts: TutorAct[], signal: AbortSignal): Promise<void> {
    const speech = {id: randomUUID(), startedAt: 0};
    for (const act of acts) {
      // The app relies on the packets, also when the learner didn't let the tutor finish.
      if ('send' in act) this.room.sendPacket('tutor', act.send);
      else if (!signal.aborted) await this.say(act.say, speech, signal);
    }
    // Nobody waits for this: what the learner says begins the next turn.
    if (signal.aborted) return;
    this.listen(signal).catch(error => {
      console.error('The tutor hears nothing:', error);
      this.room.sendPacket('tutor', {type: 'stt_unavailable'});
    });
  }

  /** @param speech several lines in a row, with one clock for the mouth */
  private async say(
    line: TutorLine,
    speech: {id: string; startedAt: number},
    signal: AbortSignal,
  ): Promise<void> {
    const {samples, duration, visemes} = await this.parts.course.speak(line);
    speech.startedAt ||= performance.now();
    const start = Math.round(performance.now() - speech.startedAt);
    const track = visemes.map(([time, viseme]) => [start + time, viseme]);
    this.room.sendPacket('Session', {type: 'visemes', speech_id: speech.id, track});
    this.room.setAgentState('speaking');
    await Promise.all([
      this.room.play(samples, signal),
      this.write(textOf(line), duration, signal),
    ]);
  }

  /** The words appear while they are heard, and at once when the learner interrupts. */
  private async write(text: string, duration: number, signal: AbortSignal): Promise<void> {
    const stream = this.room.transcribe('tutor');
    const words = text.split(/(?<= )/);
    for (const word of words) {
      stream.add(word);
      if (!signal.aborted) await wait(duration / words.length);
    }
    stream.end();
  }

  /** Waits for words; silence is no answer. */
  private async listen(signal: AbortSignal): Promise<void> {
    this.room.setAgentState('listening');
    if (this.progress.place.at === 'end') return;
    while (!signal.aborted) {
      const sound = await this.microphone.listen(signal);
      if (!sound) return;
      const heard = await this.parts.ears.listen(sound, LANGUAGE, this.phrases);
      if (!heard || signal.aborted) continue;
      const stream = this.room.transcribe('learner');
      stream.add(heard.text ?? SOMETHING_ELSE);
      stream.end();
      this.take({
        type: 'answer',
        findIn: phrases => phrases.find(({th}) => th === heard.text) ?? null,
      });
    }
  }
}

/** Thai with its reading and its meaning, as the app takes it apart. */
function textOf({text, phrase}: TutorLine): string {
  const thai = phrase && `${phrase.th} (${phrase.ro}){${phrase.en}}`;
  return [text, thai].filter(Boolean).join(' ');
}
