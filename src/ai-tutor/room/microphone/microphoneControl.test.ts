/*
 * Runs the microphone control against a fake microphone whose switching on stays pending until a
 * test resolves or rejects it by hand. That lets a test put an end or a second start into the
 * middle of a start. The tests then compare the order of on and off calls with the last state that
 * was shown.
 */
import type {PermissionStatus} from '@/platform/system/permissions';
import {createMicrophoneControl} from './microphoneControl';

/** A microphone whose starts end when the test says so. */
function setUp({permission = 'granted' as PermissionStatus} = {}) {
  // Filled in the order of the on calls, so starts[0] belongs to the older start and starts[1] to
  // the newer. Off calls leave no entry, as they resolve at once.
  const starts: {resolve: () => void; reject: (error: Error) => void}[] = [];
  const calls: boolean[] = [];
  const onChange = jest.fn();
  const onPermissionMissing = jest.fn();
  const control = createMicrophoneControl({
    checkPermission: async () => permission,
    setEnabled(isEnabled) {
      calls.push(isEnabled);
      if (!isEnabled) return Promise.resolve();
      return new Promise((resolve, reject) => starts.push({resolve, reject}));
    },
    onChange,
    onPermissionMissing,
    onError: () => {},
  });
  return {control, starts, calls, onPermissionMissing, shown: () => onChange.mock.lastCall?.[0]};
}
/**
 * A zero timeout fires after the promise callbacks that are already waiting, so the permission
 * check has passed and setEnabled has been called by then.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 0));
const OFF = {isRecording: false, isMicStarting: false};

test('a second press during a start does nothing', async () => {
  const {control, starts, calls, shown} = setUp();
  void control.start();
  void control.start();
  await settle();
  expect(shown()).toEqual({isRecording: false, isMicStarting: true});
  starts[0]?.resolve();
  await settle();
  expect(calls).toEqual([true]);
  expect(shown()).toEqual({isRecording: true, isMicStarting: false});
});

test('a start that comes after the end is undone', async () => {
  const {control, starts, calls, shown} = setUp();
  void control.start();
  await settle();
  control.end();
  starts[0]?.resolve();
  await settle();
  // The first false comes from end itself, the second from the late start, which finds its attempt
  // outdated and nothing else on or starting.
  expect(calls).toEqual([true, false, false]);
  expect(shown()).toEqual(OFF);
});

test.each([
  ['goes on', true, [true, false, true]],
  ['fails, and turns off what the first one has left on', false, [true, false, true, false]],
])('the newer of two starts %s', async (_, isSuccess, expected) => {
  const {control, starts, calls, shown} = setUp();
  void control.start();
  await settle();
  control.end();
  void control.start();
  await settle();
  // The older start succeeds while the newer one is pending. It makes no off call then; if the
  // newer one fails, that gives the fourth call.
  starts[0]?.resolve();
  await settle();
  if (isSuccess) starts[1]?.resolve();
  else starts[1]?.reject(new Error('taken'));
  await settle();
  expect(calls).toEqual(expected);
  expect(shown()).toEqual({isRecording: isSuccess, isMicStarting: false});
});

test('without permission nothing is turned on', async () => {
  const {control, calls, onPermissionMissing, shown} = setUp({permission: 'blocked'});
  await control.start();
  expect(calls).toEqual([]);
  expect(shown()).toEqual(OFF);
  expect(onPermissionMissing).toHaveBeenCalledTimes(1);
});
