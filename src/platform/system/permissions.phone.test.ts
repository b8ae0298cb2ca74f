import {TurboModuleRegistry} from 'react-native';
import {checkPermission, requestPermission} from './permissions';

const MICROPHONE = 'android.permission.RECORD_AUDIO';

/** As Android and Expo's kit behave together. */
const mockSystem = {
  refusals: 0,
  isBlockedForExpo: false,
  isAllowed: false,
  async ask(answer: 'refuse' | 'close') {
    const isAsked = mockSystem.refusals < 2;
    // A slow phone takes its time also to find that there is nothing to ask.
    jest.advanceTimersByTime(isAsked ? 2000 : 600);
    if (isAsked && answer === 'refuse') mockSystem.refusals++;
    mockSystem.isBlockedForExpo = mockSystem.refusals !== 1;
    return mockSystem.answer();
  },
  answer: () => ({granted: mockSystem.isAllowed, canAskAgain: !mockSystem.isBlockedForExpo}),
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
  // Refused for good before the app kept note of it.
  Object.assign(mockSystem, {refusals: 2, isBlockedForExpo: true});
  expect(await ask('refuse')).toEqual(['blocked', 'blocked']);

  // Allowed in the settings, and later Android takes it back.
  Object.assign(mockSystem, {isAllowed: true, refusals: 0});
  expect(await checkPermission(MICROPHONE)).toBe('granted');
  mockSystem.isAllowed = false;

  expect(await ask('close')).toEqual(['denied', 'denied']);
  expect(await ask('refuse')).toEqual(['denied', 'denied']);
  expect(await ask('refuse')).toEqual(['blocked', 'blocked']);
  expect(await ask('refuse')).toEqual(['blocked', 'blocked']);
});
