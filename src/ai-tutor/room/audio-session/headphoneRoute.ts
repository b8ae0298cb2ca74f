import type {AudioOutputKind, AudioRouteChangeReason} from '@/platform/media/audioRoute';

const HEADPHONES: readonly AudioOutputKind[] = ['wired', 'bluetoothA2DP', 'bluetoothLE'];

/** Whether only the learner hears the tutor. "start" stands for the first look at the outputs. */
export function isHeadphoneRoute(
  platform: 'android' | 'ios',
  outputs: AudioOutputKind[],
  reason: AudioRouteChangeReason | 'start',
  previous: boolean,
): boolean {
  // iPhones also report what the session itself has changed.
  const isIOS = platform === 'ios';
  if (isIOS && (reason === 'other' || reason === 'categoryChange')) return previous;
  if (outputs.some(output => HEADPHONES.includes(output))) return true;
  const isNewRoute = reason === 'start' || reason === 'newDeviceAvailable';
  return isIOS && isNewRoute && outputs.includes('bluetoothHFP');
}
