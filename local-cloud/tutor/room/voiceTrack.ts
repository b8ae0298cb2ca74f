import {setTimeout as wait} from 'node:timers/promises';
import OpusScript from 'opusscript';
import {MediaStreamTrack, RtpHeader, RtpPacket} from 'werift';
import {SAMPLE_RATE} from '../../speech/ears/findSpeech';

const FRAME_MS = 20;
const FRAME = (SAMPLE_RATE * FRAME_MS) / 1000;
/** Opus counts time in these, whatever the rate of the sound. */
const TICKS_PER_MS = 48;
/** Ends the sound without a click. */
const FRAMES_OF_SILENCE = 5;

/** Sends sound to the learner, as fast as it is heard. */
export class VoiceTrack {
  readonly track = new MediaStreamTrack({kind: 'audio'});
  private readonly encoder = new OpusScript(SAMPLE_RATE, 1, OpusScript.Application.VOIP);
  private sequenceNumber = 0;

  /** Resolves when all was said, or `signal` cut it short. */
  async play(samples: Float32Array, signal: AbortSignal): Promise<void> {
    const frames = Math.ceil(samples.length / FRAME);
    const start = performance.now();
    for (let frame = 0; frame < frames + FRAMES_OF_SILENCE; frame++) {
      const early = frame * FRAME_MS - (performance.now() - start);
      if (early > 0) await wait(early);
      if (signal.aborted) return;
      // The time goes on over pauses, too; else the browser takes a pause for a slow network.
      const time = Math.round((start + frame * FRAME_MS) * TICKS_PER_MS);
      this.send(samples.subarray(frame * FRAME, (frame + 1) * FRAME), time, frame === 0);
    }
  }

  close(): void {
    this.track.stop();
    this.encoder.delete();
  }

  private send(samples: Float32Array, time: number, isFirst: boolean): void {
    const pcm = Buffer.alloc(2 * FRAME);
    for (const [place, sample] of samples.entries()) {
      pcm.writeInt16LE(Math.round(sample * 32_767), 2 * place);
    }
    const header = new RtpHeader({
      sequenceNumber: this.sequenceNumber,
      timestamp: time >>> 0,
      marker: isFirst,
    });
    this.track.writeRtp(new RtpPacket(header, this.encoder.encode(pcm, FRAME)));
    this.sequenceNumber = (this.sequenceNumber + 1) & 0xffff;
  }
}
