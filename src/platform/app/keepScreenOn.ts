import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';
import {useEffect} from 'react';

let calls = 0;

/** The device doesn't go dark by itself until the returned function is called. */
export function keepScreenOn(): () => void {
  const tag = `vantu ${calls++}`;
  // The app may be closing, and not every browser can.
  const isOn = activateKeepAwakeAsync(tag).catch(() => {});
  return () => {
    void isOn.then(() => deactivateKeepAwake(tag)).catch(() => {});
  };
}

export function useScreenOn(isNeeded: boolean): void {
  useEffect(() => (isNeeded ? keepScreenOn() : undefined), [isNeeded]);
}
