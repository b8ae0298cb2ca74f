import {pcmToBarLevel} from './micLevel';

const tone = (amplitude: number) => new Uint8Array(new Int16Array(64).fill(amplitude).buffer);

test.each([
  ['silence', tone(0), 0],
  ['a whisper', tone(328), 0.2],
  ['a loud voice', tone(8192), 1],
  ['a shout', tone(32_767), 1],
  ['half a sample', new Uint8Array(1), 0],
])('%s', (_, pcm, level) => {
  expect(pcmToBarLevel(pcm)).toBeCloseTo(level, 2);
});
