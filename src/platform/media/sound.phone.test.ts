import {createAudioPlayer} from 'expo-audio';
import {AppState} from 'react-native';
import {loadSound} from './sound';

const lastPlayer = () => jest.mocked(createAudioPlayer).mock.results.at(-1)?.value;

test('a sound that another app has taken for good counts as ended', async () => {
  const sound = await loadSound('/word.mp3');
  const player = lastPlayer();
  jest.useFakeTimers();
  player.play = () => {};
  const ended = sound.play();
  player.playing = true;
  await jest.advanceTimersByTimeAsync(10_000);
  player.playing = false;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await ended).toBe(true);
});

test('a sound that begins after the app was left waits for the learner', async () => {
  jest.useRealTimers();
  const sound = await loadSound('/line.mp3');
  jest.useFakeTimers();
  const play = jest.spyOn(lastPlayer(), 'play');
  const listen = jest.spyOn(AppState, 'addEventListener');
  jest.replaceProperty(AppState, 'currentState', 'background');
  void sound.play();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(play).not.toHaveBeenCalled();
  jest.replaceProperty(AppState, 'currentState', 'active');
  for (const [, change] of listen.mock.calls) (change as (state: string) => void)('active');
  expect(play).toHaveBeenCalledTimes(1);
});

test('during a call a dialogue does not rush to its end', async () => {
  jest.useRealTimers();
  const sound = await loadSound('/line.mp3');
  jest.useFakeTimers();
  lastPlayer().play = () => {
    throw new Error('Session activation failed');
  };
  const ended = jest.fn();
  void sound.play().then(ended, ended);
  await jest.advanceTimersByTimeAsync(2000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(ended).toHaveBeenCalledWith(true);
});

test('a sound that was given up stays silent when the phone goes on with it', async () => {
  jest.useRealTimers();
  let tell = (_status: object) => {};
  const player = {
    isLoaded: true,
    playing: false,
    addListener(_name: string, listener: typeof tell) {
      tell = listener;
      setImmediate(tell, {});
    },
    play() {},
    pause: jest.fn(),
    seekTo: async () => {},
    setPlaybackRate() {},
  };
  jest.mocked(createAudioPlayer).mockReturnValueOnce(player as never);
  const sound = await loadSound('/line.mp3');
  jest.useFakeTimers();
  const ended = sound.play();
  tell({playing: true});
  expect(player.pause).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await ended).toBe(true);
  player.pause.mockClear();
  tell({playing: true});
  expect(player.pause).toHaveBeenCalled();
});
