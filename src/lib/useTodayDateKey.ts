import {useSyncExternalStore} from 'react';
import {type DateKey, getTodayDateKey} from './dateKeys';

const MINUTE_MS = 60_000;

function eachMinute(look: () => void) {
  const timer = setInterval(look, MINUTE_MS);
  return () => clearInterval(timer);
}

/** Today, also when the app stays open over midnight. */
export const useTodayDateKey = (): DateKey =>
  useSyncExternalStore(eachMinute, () => getTodayDateKey());
