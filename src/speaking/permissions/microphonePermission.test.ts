import {updateUserProperties} from '@/config/analytics/logEvent';
import {checkPermission, requestPermission} from '@/platform/system/permissions';
import {
  ensureAzureMicrophonePermission,
  requestMicrophoneAndStoragePermissions,
} from './microphonePermission';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify() {}}}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: jest.fn()}));
jest.mock('@/platform/system/permissions', () => ({
  checkPermission: jest.fn(),
  requestPermission: jest.fn(),
}));

let mockIsIOS = false;
jest.mock('@/platform/platformConstant', () => ({
  get isIOS() {
    return mockIsIOS;
  },
}));

const access = () => jest.mocked(updateUserProperties).mock.lastCall?.[0]?.microphone_access;
beforeEach(() => jest.clearAllMocks());

test.each([
  ['granted', 'granted', 0, true, false],
  ['blocked', 'blocked', 0, false, true],
  ['unavailable', 'unavailable', 0, false, false],
  ['denied', 'granted', 1, true, false],
  ['denied', 'denied', 1, false, false],
  ['denied', 'blocked', 1, false, true],
] as const)('%s, then %s', async (known, answer, questions, granted, needsSettings) => {
  jest.mocked(checkPermission).mockResolvedValue(known);
  jest.mocked(requestPermission).mockResolvedValue(answer);
  expect(await ensureAzureMicrophonePermission()).toEqual({granted, needsSettings});
  expect(requestPermission).toHaveBeenCalledTimes(questions);
  expect(access()).toBe(granted ? 'allowed' : 'denied');
});

test.each([
  [false, {}, true, 1],
  [true, {'ios.permission.SPEECH_RECOGNITION': 'denied'}, false, 2],
  [true, {'android.permission.RECORD_AUDIO': 'denied'}, false, 2],
  [true, {}, true, 2],
] as const)(
  'on an iPhone (%s) speech recognition is asked for, too: %o',
  async (isIOS, refusals, isGranted, questions) => {
    mockIsIOS = isIOS;
    const answers: Record<string, 'denied'> = refusals;
    jest.mocked(requestPermission).mockImplementation(async name => answers[name] ?? 'granted');
    expect(await requestMicrophoneAndStoragePermissions()).toBe(isGranted);
    expect(requestPermission).toHaveBeenCalledTimes(questions);
    expect(access()).toBe(isGranted ? 'allowed' : 'denied');
  },
);

test('a system that fails has not refused', async () => {
  jest.mocked(checkPermission).mockRejectedValue(new Error('gone'));
  jest.mocked(requestPermission).mockRejectedValue(new Error('gone'));
  const nothing = {granted: false, needsSettings: false};
  expect(await ensureAzureMicrophonePermission()).toEqual(nothing);
  expect(await requestMicrophoneAndStoragePermissions()).toBeUndefined();
  expect(access()).toBeUndefined();
});
