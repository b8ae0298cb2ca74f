import {AppState, type AppStateStatus} from 'react-native';
import {followTimeZone} from '../device/timeZone';

/** "active", "inactive", "background" or another value of the platform, such as "unknown". */
export type {AppStateStatus};

// The first listener, for others ask which day it is.
AppState.addEventListener('change', followTimeZone);

export function currentAppState(): AppStateStatus {
  return AppState.currentState;
}

/** Calls back with every new state; gives the function that ends it. */
export function addAppStateListener(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** The last moment for saving: afterwards the app may be gone without another word. */
export function addLeaveListener(listener: () => void): () => void {
  return addAppStateListener(state => {
    if (state !== 'active') listener();
  });
}
