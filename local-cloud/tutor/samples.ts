/** One sound after the other. */
export function concatenate(sounds: Float32Array[]): Float32Array {
  const all = new Float32Array(sounds.reduce((length, sound) => length + sound.length, 0));
  let place = 0;
  for (const sound of sounds) {
    all.set(sound, place);
    place += sound.length;
  }
  return all;
}
