import {MPEGDecoder} from 'mpg123-decoder';
import {SAMPLE_RATE} from './findSpeech';

/** Turns recordings into samples at the ears' rate. */
export class SoundDecoder {
  // It takes one recording after the other for a single long one, which must not end early.
  private readonly decoder = new MPEGDecoder({enableGapless: false});

  async decode(mp3: Uint8Array): Promise<Float32Array> {
    await this.decoder.ready;
    const {channelData, sampleRate} = this.decoder.decode(mp3);
    return resample(channelData[0] ?? new Float32Array(), sampleRate);
  }
}

function resample(samples: Float32Array, rate: number): Float32Array {
  const step = rate / SAMPLE_RATE;
  return Float32Array.from({length: Math.floor((samples.length - 1) / step)}, (_, place) => {
    const before = Math.floor(place * step);
    const part = (place * step) % 1;
    return (samples[before] ?? 0) * (1 - part) + (samples[before + 1] ?? 0) * part;
  });
}
