/*
 * Runs openAudioSession against a mocked platform. A test sets the outputs that are read first,
 * lets the pending promises run with settle, and then calls the captured listener to play a change
 * of route. The module under test keeps its last stop in a module variable that outlives each
 * test, so every test closes what it opens, and a stop left hanging would hold up the sessions
 * after it.
 */
import {
  followHeadphones,
  startAudioSession,
  stopAudioSession,
} from '@/platform/live-room/audioSession';
import type {AudioOutputKind, AudioRouteChangeReason} from '@/platform/media/audioRoute';
import {openAudioSession} from './openAudioSession';

type RouteListener = (outputs: AudioOutputKind[], reason: AudioRouteChangeReason) => void;

/**
 * Jest lifts jest.mock above the other code and lets a factory use outside variables only if their
 * names begin with "mock".
 */
let mockOutputs: AudioOutputKind[] = [];
let mockChange: RouteListener = () => {};
const mockHiss = {start: jest.fn(async () => {}), stop: jest.fn()};

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/platform/live-room/audioSession', () => ({
  followHeadphones: jest.fn(async () => {}),
  startAudioSession: jest.fn(async () => {}),
  stopAudioSession: jest.fn(async () => {}),
}));
jest.mock('@/platform/media/audioRoute', () => ({
  getAudioOutputs: async () => mockOutputs,
  addAudioRouteListener(listener: RouteListener) {
    // Holds the listener of the latest session, so mockChange reaches that one alone.
    mockChange = listener;
    return () => {};
  },
}));
jest.mock('./keepAwakeHiss', () => ({createKeepAwakeHiss: () => mockHiss}));

/**
 * A timer fires after the waiting promise callbacks, so one call lets a chain of several awaits
 * run through.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 0));
// Clears the recorded calls but keeps the implementations given above.
beforeEach(() => jest.clearAllMocks());

test('headphones can be unplugged and plugged in again', async () => {
  mockOutputs = ['wired'];
  const publish = jest.fn();
  const close = openAudioSession(publish);
  await settle();
  mockChange(['speaker'], 'oldDeviceUnavailable');
  mockChange(['speaker'], 'categoryChange');
  mockChange(['wired'], 'newDeviceAvailable');
  expect(publish.mock.calls.flat()).toEqual([true, false, false, true]);
  // Four answers but two changes of route: the second false matches what the sound is already set
  // up for.
  expect(jest.mocked(followHeadphones).mock.calls.flat()).toEqual([false, true]);
  expect(mockHiss.start).toHaveBeenCalledTimes(2);
  close();
  // One stop came with the unplugging, the other with close; the repeated false found no hiss to
  // stop.
  expect(mockHiss.stop).toHaveBeenCalledTimes(2);
});

test('a session that began on the loudspeaker stays as it is', async () => {
  mockOutputs = ['speaker'];
  const publish = jest.fn();
  const close = openAudioSession(publish);
  await settle();
  mockChange(['wired'], 'newDeviceAvailable');
  expect(startAudioSession).toHaveBeenCalledWith(false);
  // The headphones are found, but the answer stays false because the session was not set up for
  // them at its start.
  expect(publish.mock.calls.flat()).toEqual([false, false]);
  close();
});

test('a room can be joined also when the session fails', async () => {
  jest.mocked(startAudioSession).mockRejectedValueOnce(new Error('busy'));
  const publish = jest.fn();
  // Closed before its outputs are read, this session returns before it calls startAudioSession, so
  // the single rejection is left for the next one.
  openAudioSession(publish)();
  const close = openAudioSession(publish);
  await settle();
  expect(publish.mock.calls).toEqual([[false]]);
  close();
});

test('the next room waits until the last one has let go of the phone’s sound', async () => {
  let release = () => {};
  jest.mocked(stopAudioSession).mockImplementationOnce(
    () =>
      new Promise(resolve => {
        release = resolve;
      }),
  );
  // The stop of this session hangs on the promise above, and the next session waits for it.
  openAudioSession(() => {})();
  const close = openAudioSession(() => {});
  await settle();
  expect(startAudioSession).not.toHaveBeenCalled();
  release();
  await settle();
  expect(startAudioSession).toHaveBeenCalledTimes(1);
  close();
});

test('a session that is left while it starts ends all the same', async () => {
  let begin = () => {};
  jest.mocked(startAudioSession).mockImplementationOnce(
    () =>
      new Promise(resolve => {
        begin = resolve;
      }),
  );
  const close = openAudioSession(() => {});
  await settle();
  // The stop from the end of the previous test runs late and could otherwise be counted here.
  jest.mocked(stopAudioSession).mockClear();
  close();
  await settle();
  // close waits for the start to finish, which begin has not yet allowed.
  expect(stopAudioSession).not.toHaveBeenCalled();
  begin();
  await settle();
  expect(stopAudioSession).toHaveBeenCalledTimes(1);
});
