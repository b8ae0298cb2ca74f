import {useSyncExternalStore} from 'react';

const query = () => matchMedia('(prefers-reduced-motion: reduce)');

function subscribe(onChange: () => void) {
  const setting = query();
  setting.addEventListener('change', onChange);
  return () => setting.removeEventListener('change', onChange);
}

/** Whether the device asks for less motion. Without the animation library: the first page has none. */
export const useReduceMotion = (): boolean =>
  useSyncExternalStore(subscribe, () => query().matches);
