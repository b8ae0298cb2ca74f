const HEADER_BYTES = 44;
const BYTES_PER_SAMPLE = 2;

/** Pieces of 16-bit little-endian mono sound as one file that every player knows. */
export function toWav(pieces: readonly Uint8Array[], sampleRate: number): Uint8Array {
  const soundBytes = pieces.reduce((length, piece) => length + piece.length, 0);
  const file = new Uint8Array(HEADER_BYTES + soundBytes);
  const header = new DataView(file.buffer);
  file.set(new TextEncoder().encode('RIFF    WAVEfmt '));
  header.setUint32(4, file.length - 8, true);
  header.setUint32(16, 16, true); // the length of what follows up to "data"
  header.setUint16(20, 1, true); // not compressed
  header.setUint16(22, 1, true); // mono
  header.setUint32(24, sampleRate, true);
  header.setUint32(28, sampleRate * BYTES_PER_SAMPLE, true);
  header.setUint16(32, BYTES_PER_SAMPLE, true);
  header.setUint16(34, 8 * BYTES_PER_SAMPLE, true);
  file.set(new TextEncoder().encode('data'), 36);
  header.setUint32(40, soundBytes, true);
  let at = HEADER_BYTES;
  for (const piece of pieces) {
    file.set(piece, at);
    at += piece.length;
  }
  return file;
}
