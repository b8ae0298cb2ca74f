/*
 * Checks isHeadphoneRoute against a table in which each row gives the platform, the outputs, the
 * reason, the previous answer and the expected one.
 */
import {isHeadphoneRoute} from './headphoneRoute';

// The last two rows differ only in platform: iOS keeps the previous true after a categoryChange,
// while Android looks at the outputs and finds just a speaker.
test.each([
  ['android', ['wired', 'speaker'], 'start', false, true],
  ['android', ['bluetoothHFP'], 'start', false, false],
  ['ios', ['bluetoothHFP'], 'newDeviceAvailable', false, true],
  ['ios', ['bluetoothHFP'], 'oldDeviceUnavailable', true, false],
  ['ios', ['speaker'], 'categoryChange', true, true],
  ['android', ['speaker'], 'categoryChange', true, false],
] as const)('%s on %j after %s, before %s', (platform, outputs, reason, before, expected) => {
  // "as const" makes the outputs readonly, so they are copied into the mutable array that the
  // function takes.
  expect(isHeadphoneRoute(platform, [...outputs], reason, before)).toBe(expected);
});
