import '@/platform/device/webCrypto';
import {
  AudioConfig,
  AudioInputStream,
  type AudioStreamFormat,
  type PushAudioInputStream,
  ResultReason,
  type SpeechConfig,
  type SpeechRecognitionResult,
  SpeechRecognizer,
} from 'microsoft-cognitiveservices-speech-sdk';
import {BugTracker} from '@/backend/errors/bugTracker';
import {startMicrophone} from '@/platform/media/microphone';
import {createAzureSpeechConfig} from '../credentials/azureSpeechConfig';
import type {SpeakingOutcome} from '../score/speakingScore';
import type {SessionOutcome, TakeInput} from '../take/take';
import type {RecognitionSession, SessionCallbacks, SessionOpener} from '../take/takeController';
import {listenAgain, type SecondHearing} from './listenAgain';
import {publishMicLevel} from './micLevel';

/** What the microphone delivers and the speech service takes. */
export const AZURE_LIVE_AUDIO = {
  /** Android's VOICE_RECOGNITION: nothing that makes a voice pleasant for people. */
  audioSource: 6,
  bitsPerChannel: 16,
  channels: 1,
  sampleRate: 16_000,
} as const;
export const getAzureLiveAudioRecordOptions = () => ({...AZURE_LIVE_AUDIO});

/** How long the second hearing may still take once the first one is done. */
const SECOND_HEARING_GRACE_MS = 3000;

/** One way to use the speech service: what it is asked for, and how its answers become a score. */
export type TakeAdapter = {
  /** How many lost sessions a take may open anew. */
  maxRetries: number;
  /** Closing the error sheet gives the exercise up. */
  errorDismissForfeits: boolean;
  audioFormat?(): AudioStreamFormat;
  configure(config: SpeechConfig, input: TakeInput): void;
  attach?(recognizer: SpeechRecognizer, input: TakeInput): void;
  /** With a hint, a second recogniser listens that expects these words. */
  secondHearingHint?(input: TakeInput): string | undefined;
  isSpeech(result: SpeechRecognitionResult): boolean;
  /** Throws when the service's answer can't be read. */
  score(
    last: SpeechRecognitionResult,
    earlier: readonly SpeechRecognitionResult[],
    input: TakeInput,
    secondHearing: readonly SpeechRecognitionResult[],
  ): SpeakingOutcome;
  /** Keeps the sound of the last take. Only in testing builds. */
  dumpPcm?(pieces: Uint8Array[]): void;
};

/** Sessions that stream the microphone to the speech service and tell once how they ended. */
export const azureSessions =
  (adapter: TakeAdapter): SessionOpener =>
  (input, callbacks) => {
    const session = new AzureSession(adapter, input, callbacks);
    // Nobody hears of the session before its opener has it in hand.
    void Promise.resolve().then(() => session.open());
    return session;
  };

class AzureSession implements RecognitionSession {
  private isClosed = false;
  private hasEnded = false;
  private isStreaming = false;
  private hasMainStopped = false;
  private isGraceOver = false;
  private readonly results: SpeechRecognitionResult[] = [];
  private readonly pieces: Uint8Array[] = [];
  private stream?: PushAudioInputStream;
  private recognizer?: SpeechRecognizer;
  private secondHearing?: SecondHearing;
  private stopMicrophone?: () => void;

  constructor(
    private readonly adapter: TakeAdapter,
    private readonly input: TakeInput,
    private readonly callbacks: SessionCallbacks,
  ) {}

  async open(): Promise<void> {
    if (this.isClosed) return;
    const config = this.readConfig();
    if (!config) {
      BugTracker.notify(new Error('Azure Speech: missing region and credentials'));
      this.end({kind: 'unrecoverable'});
      return;
    }
    try {
      await this.listen(config);
    } catch (error) {
      BugTracker.notify(error);
      this.end({kind: 'lost'});
    }
  }

  /** The recognisers still deliver their last phrases, which end the session. */
  finalize(): void {
    this.isStreaming = false;
    if (this.secondHearing) {
      setTimeout(() => {
        this.isGraceOver = true;
        this.endWhenAllHaveStopped();
      }, SECOND_HEARING_GRACE_MS);
    }
    this.releaseMicrophone();
    for (const recognizer of [this.recognizer, this.secondHearing?.recognizer]) {
      quietly(() => recognizer?.stopContinuousRecognitionAsync());
    }
  }

  close(): void {
    if (this.isClosed) return;
    this.isClosed = true;
    this.isStreaming = false;
    this.releaseMicrophone();
    quietly(() => this.stream?.close());
    quietly(() => this.recognizer?.close());
    quietly(() => this.secondHearing?.stream.close());
    quietly(() => this.secondHearing?.recognizer.close());
  }

  private readConfig(): SpeechConfig | null {
    try {
      return createAzureSpeechConfig(this.input.readKeys());
    } catch {
      return null;
    }
  }

  private async listen(config: SpeechConfig): Promise<void> {
    const {adapter, input} = this;
    const audioFormat = adapter.audioFormat?.();
    this.stream = AudioInputStream.createPushStream(audioFormat);
    this.stopMicrophone = await startMicrophone(getAzureLiveAudioRecordOptions(), pcm =>
      this.forward(pcm),
    );
    // Closed while the microphone started: nobody else would stop it.
    if (this.isClosed) {
      this.releaseMicrophone();
      return;
    }
    this.isStreaming = true;
    adapter.configure(config, input);
    const recognizer = new SpeechRecognizer(config, AudioConfig.fromStreamInput(this.stream));
    this.recognizer = recognizer;
    adapter.attach?.(recognizer, input);
    this.startSecondHearing(config, audioFormat);

    recognizer.recognized = (_, {result}) => {
      if (result.reason !== ResultReason.RecognizedSpeech || !adapter.isSpeech(result)) return;
      this.results.push(result);
      if (this.isOpen) this.callbacks.wentQuiet();
    };
    recognizer.sessionStopped = () => {
      this.hasMainStopped = true;
      this.endWhenAllHaveStopped();
    };
    recognizer.canceled = (_, {errorDetails}) => {
      if (errorDetails) {
        BugTracker.notify(new Error(`Azure Speech Recognition Error: ${errorDetails}`));
      }
      this.end({kind: 'lost'});
    };
    await new Promise<void>((resolve, reject) => {
      recognizer.startContinuousRecognitionAsync(resolve, message => reject(new Error(message)));
    });
    if (this.isOpen) this.callbacks.opened();
  }

  private startSecondHearing(config: SpeechConfig, audioFormat?: AudioStreamFormat): void {
    const hint = this.adapter.secondHearingHint?.(this.input);
    if (!hint) return;
    try {
      this.secondHearing = listenAgain(config, audioFormat, hint, () =>
        this.endWhenAllHaveStopped(),
      );
    } catch (error) {
      BugTracker.notify(error);
    }
  }

  private forward(pcm: Uint8Array<ArrayBuffer>): void {
    if (!this.isStreaming) return;
    quietly(() => {
      if (this.adapter.dumpPcm) this.pieces.push(pcm);
      this.stream?.write(pcm.buffer);
      this.secondHearing?.stream.write(pcm.buffer);
      publishMicLevel(pcm);
      this.input.onSound?.(pcm);
    });
  }

  private get isOpen(): boolean {
    return !this.isClosed && !this.hasEnded;
  }

  private end(outcome: SessionOutcome): void {
    if (!this.isOpen) return;
    this.hasEnded = true;
    this.callbacks.ended(outcome);
  }

  private endWhenAllHaveStopped(): void {
    const isSecondDone = !this.secondHearing || this.secondHearing.done || this.isGraceOver;
    if (this.hasMainStopped && isSecondDone && this.isOpen) this.end(this.whatWasHeard());
  }

  private whatWasHeard(): SessionOutcome {
    const last = this.results.at(-1);
    if (!last) return {kind: 'lost'};
    const {adapter, input, secondHearing} = this;
    try {
      const heardAgain = secondHearing?.done ? secondHearing.results : [];
      const scored = adapter.score(last, this.results.slice(0, -1), input, heardAgain);
      adapter.dumpPcm?.(this.pieces);
      return {kind: 'scored', scored};
    } catch (error) {
      BugTracker.notify(error);
      return {kind: 'unrecoverable'};
    }
  }

  private releaseMicrophone(): void {
    const stop = this.stopMicrophone;
    this.stopMicrophone = undefined;
    quietly(() => stop?.());
  }
}

/** A stream or recogniser that has gone meanwhile needs no more. */
function quietly(action: () => void): void {
  try {
    action();
  } catch {
    // There is nothing left to stop.
  }
}
