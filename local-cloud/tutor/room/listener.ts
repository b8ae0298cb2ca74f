import {setTimeout as wait} from 'node:timers/promises';
import OpusScript from 'opusscript';
import {findSpeech, HOP, SAMPLE_RATE} from '../../speech/ears/findSpeech';
import {concatenate} from '../samples';

const FRAME_MS = 20;
const LOOK_EVERY_MS = 100;
/** Who looks for words makes pauses. */
const PAUSE_MS = 800;
/** Later than this, a packet isn't late: the microphone was off, or had nothing to say. */
const GAP_MS = 200;
const LONGEST_MS = 12_000;
/** A microphone that is switched off sends zeros. */
const QUIETEST = 1e-4;

/** Puts together what the learner says, and notices when they have finished. */
export class Listener {
  private readonly decoder = new OpusScript(SAMPLE_RATE, 1, OpusScript.Application.VOIP);
  /** Since the learner may speak; nothing while nobody listens. */
  private frames: Float32Array[] | undefined;
  private heardAt = 0;

  /** @param opus 20 ms of sound */
  hear(opus: Buffer): void {
    if (!this.frames) return;
    const pcm = this.decoder.decode(opus);
    const frame = Float32Array.from(
      {length: pcm.length / 2},
      (_, place) => pcm.readInt16LE(2 * place) / 32_768,
    );
    if (loudest(frame) < QUIETEST) return;
    this.fillGap();
    this.frames.push(frame);
    this.heardAt = performance.now();
  }

  /** What the learner says next; nothing when `signal` comes first. */
  async listen(signal: AbortSignal): Promise<Float32Array | undefined> {
    this.frames = [];
    try {
      while (!signal.aborted) {
        await wait(LOOK_EVERY_MS);
        this.fillGap();
        const sound = concatenate(this.frames);
        const speech = findSpeech(sound);
        const isLong = this.frames.length * FRAME_MS > LONGEST_MS;
        if (speech && (isLong || sound.length - speech[1] * HOP > samplesIn(PAUSE_MS)))
          return sound;
        if (isLong) this.frames = this.frames.slice(-PAUSE_MS / FRAME_MS);
      }
      return undefined;
    } finally {
      this.frames = undefined;
    }
  }

  close(): void {
    this.decoder.delete();
  }

  /** A microphone that sends nothing is as quiet as the room was before. */
  private fillGap(): void {
    const gap = performance.now() - this.heardAt;
    if (!this.frames?.length || gap < GAP_MS) return;
    const quietest = this.frames.reduce((a, b) => (loudest(a) < loudest(b) ? a : b));
    while (this.heardAt < performance.now()) {
      this.frames.push(quietest);
      this.heardAt += FRAME_MS;
    }
  }
}

const loudest = (frame: Float32Array) =>
  frame.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);

const samplesIn = (milliseconds: number) => (milliseconds * SAMPLE_RATE) / 1000;
