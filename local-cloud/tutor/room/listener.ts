import {setTimeout as wait} from 'node:timers/promises';
import OpusScript from 'opusscript';
import {findSpeech, HOP, SAMPLE_RATE} from '../../speech/ears/findSpeech';
import {concatenate} from '../samples';

const FRAME_MS = 20;
/** In which the packets count time, whatever the rate of their sound. */
const TICKS_PER_FRAME = 960;
const LOOK_EVERY_MS = 100;
/** Who looks for words makes pauses. */
const PAUSE_MS = 800;
const PAUSE_FRAMES = PAUSE_MS / FRAME_MS;
const LONGEST_FRAMES = 600;
/** A microphone that is switched off sends zeros; the quietest room is louder. */
const QUIETEST = 1e-4;
const NOTHING = new Float32Array((SAMPLE_RATE * FRAME_MS) / 1000);

/** Puts together what the learner says, and notices when they have finished. */
export class Listener {
  private readonly decoder = new OpusScript(SAMPLE_RATE, 1, OpusScript.Application.VOIP);
  /** Since the learner may speak; nothing while nobody listens. */
  private frames: Float32Array[] | undefined;
  private latestTime = 0;
  private heardAt = 0;

  /**
   * @param opus 20 ms of sound
   * @param time when it was recorded, in the packets' own count
   */
  hear(opus: Buffer, time: number): void {
    if (!this.frames) return;
    const frame = samplesOf(this.decoder.decode(opus));
    const isOff = loudest(frame) < QUIETEST;
    // Beside zeros, the noise of a room that follows them would sound like words.
    if (this.frames.length === 0 && isOff) return;
    if (this.frames.length > 0) {
      const missing = Math.round((time - this.latestTime) / TICKS_PER_FRAME) - 1;
      const count = Math.min(Math.max(missing, 0), PAUSE_FRAMES);
      this.frames.push(...Array<Float32Array>(count).fill(NOTHING));
    }
    this.frames.push(isOff ? NOTHING : frame);
    this.latestTime = time;
    this.heardAt = performance.now();
  }

  /** What the learner says next; nothing when `signal` comes first. */
  async listen(signal: AbortSignal): Promise<Float32Array | undefined> {
    this.frames = [];
    try {
      while (!signal.aborted) {
        await wait(LOOK_EVERY_MS, undefined, {signal}).catch(() => {});
        if (signal.aborted) break;
        const sound = concatenate(this.frames);
        const speech = findSpeech(sound);
        const pause = speech ? ((sound.length - speech[1] * HOP) * 1000) / SAMPLE_RATE : 0;
        const isLong = this.frames.length > LONGEST_FRAMES;
        const isOff =
          performance.now() - this.heardAt > PAUSE_MS ||
          this.frames.slice(-PAUSE_FRAMES).every(frame => frame === NOTHING);
        if (speech && (pause > PAUSE_MS || isOff || isLong)) return sound;
        if (isOff) this.frames = [];
        else if (isLong) this.frames = this.frames.slice(-PAUSE_FRAMES);
      }
      return undefined;
    } finally {
      this.frames = undefined;
    }
  }

  close(): void {
    this.frames = undefined;
    this.decoder.delete();
  }
}

const samplesOf = (pcm: Buffer) =>
  Float32Array.from({length: pcm.length / 2}, (_, place) => pcm.readInt16LE(2 * place) / 32_768);

const loudest = (frame: Float32Array) =>
  frame.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
