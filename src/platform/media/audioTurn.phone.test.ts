import {setIsAudioActiveAsync} from 'expo-audio';
import {Platform} from 'react-native';
import {giveAudioBack, holdAudio} from './audioTurn';

const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const closed = () => jest.mocked(setIsAudioActiveAsync).mock.calls.length;

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.mocked(setIsAudioActiveAsync).mockClear();
});

test('other apps may sound again once the page that played is left and quiet', async () => {
  giveAudioBack();
  await wait(5000);
  expect(closed()).toBe(0); // nothing has played yet

  const endWord = holdAudio();
  endWord();
  await wait(5000);
  expect(closed()).toBe(0); // the page is still open

  const endEffect = holdAudio();
  giveAudioBack();
  await wait(5000);
  expect(closed()).toBe(0); // the last sound plays on
  endEffect();
  await wait(1000);
  expect(closed()).toBe(1);
  giveAudioBack();
  await wait(5000);
  expect(closed()).toBe(1);
});

test('a page that begins with a sound, or the microphone, keeps the audio', async () => {
  holdAudio()();
  giveAudioBack();
  await wait(500);
  const stopMicrophone = holdAudio();
  giveAudioBack();
  await wait(5000);
  expect(closed()).toBe(0);
  stopMicrophone();
  await wait(1000);
  expect(closed()).toBe(1);
});
