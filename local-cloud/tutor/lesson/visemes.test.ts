import {visemesOf} from './visemes';

const SAMPLES_PER_MS = 16;

test('the beak follows the letters while there is sound, and rests in pauses', () => {
  const sound = new Float32Array(1000 * SAMPLES_PER_MS);
  const speak = (from: number, to: number) =>
    sound.fill(0.5, from * SAMPLES_PER_MS, to * SAMPLES_PER_MS);
  speak(100, 300);
  speak(600, 800);
  expect(visemesOf('Má, chá!', sound)).toEqual([
    [100, 7],
    [200, 1],
    [300, 12],
    [600, 8],
    [700, 1],
    [800, 12],
  ]);
});
