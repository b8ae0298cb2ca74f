import {isAutomated} from '@/platform/app/automation';

const DOUBLE_TAP_MS = 350;
/** The two taps of one finger land about this close to each other. */
const FINGER = 24;

let last = {time: -DOUBLE_TAP_MS, pageX: 0, pageY: 0};

/**
 * The second tap of a double tap meant what the first one found. By then something else may stand
 * there, which nobody has seen yet, so it does nothing.
 */
export const ignoreSecondTap =
  <Event extends Tap>(onPress: (event: Event) => void) =>
  (event: Event) => {
    if (!isSecondTap(event)) onPress(event);
  };

type Tap = {
  timeStamp: number;
  nativeEvent?: {pageX?: number; pageY?: number; timestamp?: number; detail?: number};
};

function isSecondTap({nativeEvent, timeStamp}: Tap): boolean {
  // Keys and screen readers press what they have chosen, wherever it is. In a browser such a press
  // comes as a click that counts no finger, or without any `nativeEvent`.
  const {pageX, pageY, detail} = nativeEvent ?? {};
  if (pageX === undefined || pageY === undefined || detail === 0) return false;
  // When the finger came, not when the app had time for it. Browsers have no `timestamp`.
  const time = nativeEvent?.timestamp ?? timeStamp;
  const isSecond =
    time - last.time < DOUBLE_TAP_MS && Math.hypot(pageX - last.pageX, pageY - last.pageY) < FINGER;
  if (!isSecond) last = {time, pageX, pageY};
  // A program means each of its taps.
  return isSecond && !isAutomated;
}
