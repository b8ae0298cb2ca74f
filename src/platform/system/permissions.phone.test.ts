import {TurboModuleRegistry} from 'react-native';
import {checkPermission, requestPermission} from './permissions';

const MICROPHONE = 'android.permission.RECORD_AUDIO';

/** As Android and Expo's kit behave together. */
const mockSystem = {
  refusals: 0,
  isBlockedForExpo: false,
  async ask(answer: 'refuse' | 'close') {
    if (mockSystem.refusals < 2) {
      jest.advanceTimersByTime(2000);
      if (answer === 'refuse') mockSystem.refusals++;
    }
    mockSystem.isBlockedForExpo = mockSystem.refusals !== 1;
    return mockSystem.answer();
  },
  answer: () => ({granted: false, canAskAgain: !mockSystem.isBlockedForExpo}),
};
let mockAnswer: 'refuse' | 'close';
jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: async () => mockSystem.answer(),
  requestRecordingPermissionsAsync: () => mockSystem.ask(mockAnswer),
}));

test('who closes the question for the microphone is asked again', async () => {
  jest.useFakeTimers();
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({
    shouldShowRequestPermissionRationale: async () => mockSystem.refusals === 1,
  } as never);
  const ask = async (answer: typeof mockAnswer) => {
    mockAnswer = answer;
    return [await requestPermission(MICROPHONE), await checkPermission(MICROPHONE)];
  };
  expect(await ask('close')).toEqual(['denied', 'denied']);
  expect(await ask('refuse')).toEqual(['denied', 'denied']);
  expect(await ask('refuse')).toEqual(['blocked', 'blocked']);
  expect(await ask('refuse')).toEqual(['blocked', 'blocked']);
});
