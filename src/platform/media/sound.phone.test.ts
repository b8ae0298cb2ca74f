import {createAudioPlayer} from 'expo-audio';
import {loadSound} from './sound';

test('a sound that another app has taken for good counts as ended', async () => {
  const sound = await loadSound('/word.mp3');
  const player = jest.mocked(createAudioPlayer).mock.results[0]?.value;
  jest.useFakeTimers();
  player.play = () => {};
  const ended = sound.play();
  player.playing = true;
  await jest.advanceTimersByTimeAsync(10_000);
  player.playing = false;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await ended).toBe(true);
});
