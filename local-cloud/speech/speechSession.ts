import type {WebSocket} from 'ws';
import type {Ears} from './ears/ears';
import {findSpeech, HOP, SAMPLE_RATE} from './ears/findSpeech';
import {readMessage, type SpeechMessage, writeMessage} from './messages';
import {phraseResult, type Span} from './phraseResult';

/** What the client asks for, as far as it matters here. */
interface SpeechContext {
  phraseDetection?: {
    mode?: string;
    /** Milliseconds. */
    initialSilenceTimeout?: number;
    enrichment?: {pronunciationAssessment?: {referenceText?: string}};
    conversation?: {segmentation?: {segmentationSilenceTimeoutMs?: number}};
  };
  /** Phrases that the client expects. */
  dgi?: {groups?: {items: {text: string}[]}[]};
}

const LISTEN_EVERY_SAMPLES = SAMPLE_RATE / 5;
const SILENCE_MS = 5000;
const PAUSE_MS = 650;
const TICKS_PER_SAMPLE = 10_000_000 / SAMPLE_RATE;

const samplesIn = (milliseconds: number) => (milliseconds * SAMPLE_RATE) / 1000;

/** One connection: turns of sound, each answered with its phrases and an end. */
export class SpeechSession {
  private context: SpeechContext = {};
  private requestId = '';
  private phase: 'waiting' | 'listening' | 'ended' = 'waiting';
  /** The sound of the turn, in samples. */
  private sound = new Float32Array(0);
  /** Up to here phrases were answered. */
  private answeredUpTo = 0;
  private lookedAt = 0;
  private isSpeaking = false;
  /** Messages wait for the answer before them. */
  private latest: Promise<void> = Promise.resolve();

  constructor(
    private readonly socket: WebSocket,
    private readonly language: string,
    private readonly ears: Ears,
  ) {
    socket.on('message', (data: Buffer, isBinary) => {
      this.latest = this.latest
        .then(() => this.take(readMessage(data, isBinary)))
        .catch(() => socket.close(1007)); // not this protocol
    });
    // A broken frame ends its connection; unheard, it would end the whole cloud.
    socket.on('error', () => {});
  }

  private async take(message: SpeechMessage): Promise<void> {
    const path = message.headers.path?.toLowerCase();
    if (path === 'speech.context') {
      this.context = JSON.parse(message.body.toString());
      this.phase = 'waiting';
      void this.ears.prepare(this.language, this.expected);
    } else if (path === 'audio') {
      await this.hear(message);
    }
  }

  private async hear({headers, body}: SpeechMessage): Promise<void> {
    if (this.phase === 'waiting') this.beginTurn(headers['x-requestid'] ?? '');
    // The first piece is the header of a WAV file.
    if (this.phase !== 'listening' || headers['content-type'] === 'audio/x-wav') return;
    if (body.length === 0) {
      await this.answer();
      this.endTurn();
      return;
    }
    const sound = new Float32Array(this.sound.length + Math.floor(body.length / 2));
    sound.set(this.sound);
    for (let place = this.sound.length; place < sound.length; place++) {
      sound[place] = body.readInt16LE(2 * (place - this.sound.length)) / 32_768;
    }
    this.sound = sound;
    if (sound.length - this.lookedAt >= LISTEN_EVERY_SAMPLES) await this.lookForPause();
  }

  private beginTurn(requestId: string): void {
    this.phase = 'listening';
    this.requestId = requestId;
    this.sound = new Float32Array(0);
    this.answeredUpTo = 0;
    this.lookedAt = 0;
    this.isSpeaking = false;
    this.send('turn.start', {context: {serviceTag: requestId}});
  }

  private endTurn(): void {
    this.phase = 'ended';
    this.send('turn.end', {});
  }

  /** A pause ends a phrase, and the turn with it when the client wants only one. */
  private async lookForPause(): Promise<void> {
    this.lookedAt = this.sound.length;
    const {
      mode,
      initialSilenceTimeout = SILENCE_MS,
      conversation,
    } = this.context.phraseDetection ?? {};
    const speech = findSpeech(this.sound.subarray(this.answeredUpTo));
    if (!speech) {
      if (this.answeredUpTo > 0 || this.sound.length < samplesIn(initialSilenceTimeout)) return;
      this.sendNoPhrase('InitialSilenceTimeout');
      this.endTurn();
      return;
    }
    if (!this.isSpeaking) this.send('speech.startDetected', {Offset: this.spanOf(speech).Offset});
    this.isSpeaking = true;
    const pause = conversation?.segmentation?.segmentationSilenceTimeoutMs ?? PAUSE_MS;
    const silence = this.sound.length - this.answeredUpTo - speech[1] * HOP;
    if (silence < samplesIn(pause)) return;
    await this.answer();
    if (mode?.toLowerCase() === 'interactive') this.endTurn();
  }

  /** Says what was spoken since the last phrase. */
  private async answer(): Promise<void> {
    const sound = this.sound.subarray(this.answeredUpTo);
    const speech = findSpeech(sound);
    if (!speech) {
      if (this.answeredUpTo === 0) this.sendNoPhrase('NoMatch');
      return;
    }
    const span = this.spanOf(speech);
    const heard = await this.ears.listen(sound, this.language, this.expected);
    this.send('speech.endDetected', {Offset: span.Offset + span.Duration});
    if (heard) this.send('speech.phrase', phraseResult(span, heard, this.reference));
    else this.sendNoPhrase('NoMatch');
    this.answeredUpTo = this.sound.length;
    this.isSpeaking = false;
  }

  private get reference(): string | undefined {
    return this.context.phraseDetection?.enrichment?.pronunciationAssessment?.referenceText;
  }

  private get expected(): string[] {
    const hints = this.context.dgi?.groups?.flatMap(({items}) => items.map(({text}) => text));
    return this.reference ? [this.reference] : (hints ?? []);
  }

  private spanOf([first, last]: [number, number]): Span {
    return {
      Offset: (this.answeredUpTo + first * HOP) * TICKS_PER_SAMPLE,
      Duration: (last - first) * HOP * TICKS_PER_SAMPLE,
    };
  }

  private sendNoPhrase(RecognitionStatus: string): void {
    const Duration = this.sound.length * TICKS_PER_SAMPLE;
    this.send('speech.phrase', {RecognitionStatus, Offset: 0, Duration});
  }

  private send(path: string, body: object): void {
    this.socket.send(writeMessage(path, this.requestId, body));
  }
}
