import {useEffect, useEffectEvent} from 'react';
import type {BandOptions, VoiceLevels, VoiceTrack} from './types';

const FFT_SIZE = 1024;
/** Below it, in dB, lies the noise of the line. */
const SILENCE = -75;
/** Brings the bands of loud speech near 1. */
const GAIN = 25;

/** Measures a voice as it is played. */
export function useVoiceLevels(
  track: VoiceTrack | undefined,
  options: BandOptions,
  received: (levels: VoiceLevels) => void,
): void {
  const media = track?.mediaStreamTrack;
  const {bands, minFrequency, maxFrequency, updateInterval} = options;
  const listener = useEffectEvent(received);

  useEffect(() => {
    if (!media) return;
    const context = new AudioContext();
    const analyser = new AnalyserNode(context, {fftSize: FFT_SIZE, smoothingTimeConstant: 0});
    context.createMediaStreamSource(new MediaStream([media])).connect(analyser);
    const decibels = new Float32Array(analyser.frequencyBinCount);
    const binWidth = context.sampleRate / FFT_SIZE;
    const bandWidth = (maxFrequency - minFrequency) / bands;
    const binOf = (band: number) => Math.round((minFrequency + band * bandWidth) / binWidth);

    const timer = setInterval(() => {
      analyser.getFloatFrequencyData(decibels);
      const levels = Array.from({length: bands}, (_, band) =>
        levelOf(decibels.subarray(binOf(band), binOf(band + 1))),
      );
      listener({bands: levels, volume: Math.max(...levels)});
    }, updateInterval);
    return () => {
      clearInterval(timer);
      void context.close();
    };
  }, [media, bands, minFrequency, maxFrequency, updateInterval]);
}

function levelOf(decibels: Float32Array): number {
  let energy = 0;
  for (const decibel of decibels) if (decibel > SILENCE) energy += 10 ** (decibel / 10);
  return Math.min(1, Math.sqrt(energy / decibels.length) * GAIN);
}
