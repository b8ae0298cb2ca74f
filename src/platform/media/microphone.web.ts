import type {MicrophoneOptions} from '../types';

// Runs on the browser's audio thread, which hands over 128 samples at a time: too few for a
// message of their own.
const COLLECTOR = `
  class Collector extends AudioWorkletProcessor {
    samples = new Int16Array(2048);
    count = 0;
    process([[channel]]) {
      for (const sample of channel ?? []) {
        this.samples[this.count++] = Math.max(-1, Math.min(1, sample)) * 32767;
        if (this.count === this.samples.length) {
          this.port.postMessage(this.samples.slice().buffer);
          this.count = 0;
        }
      }
      return true;
    }
  }
  registerProcessor('collector', Collector);
`;

export async function startMicrophone(
  {sampleRate}: MicrophoneOptions,
  onSound: (pcm: Uint8Array<ArrayBuffer>) => void,
): Promise<() => void> {
  const input = await navigator.mediaDevices.getUserMedia({audio: true});
  const context = new AudioContext({sampleRate});
  const stop = () => {
    for (const track of input.getTracks()) track.stop();
    void context.close();
  };
  const code = URL.createObjectURL(new Blob([COLLECTOR], {type: 'text/javascript'}));
  try {
    await context.audioWorklet.addModule(code);
  } catch (error) {
    stop();
    throw error;
  } finally {
    URL.revokeObjectURL(code);
  }
  const collector = new AudioWorkletNode(context, 'collector', {numberOfOutputs: 0});
  collector.port.onmessage = ({data}) => onSound(new Uint8Array(data));
  context.createMediaStreamSource(input).connect(collector);
  return stop;
}
