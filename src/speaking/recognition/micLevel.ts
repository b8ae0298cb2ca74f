/** Receives how loud the microphone is, from 0 (silence) to 1. */
type LevelListener = (level: number) => void;

const SAMPLE_STRIDE = 4;
const FULL_SCALE = 32_768;
const GAIN = 4;

const listeners = new Set<LevelListener>();

export function subscribeMicLevel(listener: LevelListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Takes a piece of the microphone's sound: 16-bit little-endian mono samples. */
export function publishMicLevel(pcm: Uint8Array): void {
  const level = pcmToBarLevel(pcm);
  for (const listener of listeners) listener(level);
}

/** The square root lets the bars move for quiet voices, too. */
export function pcmToBarLevel(pcm: Uint8Array): number {
  const samples = new DataView(pcm.buffer, pcm.byteOffset, pcm.byteLength);
  let squares = 0;
  let count = 0;
  for (let at = 0; at + 1 < pcm.byteLength; at += 2 * SAMPLE_STRIDE) {
    squares += samples.getInt16(at, true) ** 2;
    count++;
  }
  if (count === 0) return 0;
  return Math.min(1, Math.sqrt((GAIN * Math.sqrt(squares / count)) / FULL_SCALE));
}
