import type {LoadedSound} from './sound';
import {createSoundPlayer} from './soundPlayer';

const mockLoading = new Map<string, (sound: LoadedSound) => void>();
const heard: string[] = [];
jest.mock('./sound', () => ({
  loadSound: (name: string) => new Promise(resolve => mockLoading.set(name, resolve)),
}));

function finishLoading(name: string) {
  let settle = (_reachedEnd: boolean) => {};
  mockLoading.get(name)?.({
    duration: 1,
    play: () => {
      heard.push(name);
      return new Promise(resolve => {
        settle = resolve;
      });
    },
    release: () => settle(false),
  });
  return {reachEnd: () => settle(true)};
}

const turn = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  heard.length = 0;
});

test('a sound that has loaded too late is never heard', async () => {
  const player = createSoundPlayer();
  const slow = player.play('slow');
  const next = player.play('next');
  await turn();
  const sound = finishLoading('next');
  await turn();
  finishLoading('slow');
  await turn();
  sound.reachEnd();
  expect(await Promise.all([slow, next])).toEqual([false, true]);
  expect(heard).toEqual(['next']);
});

test('stopping ends the wait for a sound, also while it loads', async () => {
  const player = createSoundPlayer();
  const playing = player.play('playing');
  await turn();
  finishLoading('playing');
  await turn();
  player.stop();
  const unloaded = player.play('unloaded');
  player.stop();
  await turn();
  finishLoading('unloaded');
  expect(await Promise.all([playing, unloaded])).toEqual([false, false]);
  expect(heard).toEqual(['playing']);
});
