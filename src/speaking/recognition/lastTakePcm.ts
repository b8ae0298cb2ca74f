import {documentDirectory, writeFile} from '@/platform/storage/files';

/** Keeps the sound of the last take, so that testers can hear what the service heard. */
export function writeLastTakePcm(pieces: readonly Uint8Array[]): void {
  const sound = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0));
  let at = 0;
  for (const piece of pieces) {
    sound.set(piece, at);
    at += piece.length;
  }
  writeFile(`${documentDirectory}/last_speaking_raw.pcm`, sound).catch(() => {});
}
