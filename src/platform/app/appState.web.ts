import type {AppStateStatus} from 'react-native';

export type {AppStateStatus};

const listeners = new Set<(state: AppStateStatus) => void>();
let isAway = false;
let last: AppStateStatus | undefined;

export function currentAppState(): AppStateStatus {
  return isAway || document.visibilityState === 'hidden' ? 'background' : 'active';
}

export function addAppStateListener(listener: (state: AppStateStatus) => void): () => void {
  if (last === undefined) {
    last = currentAppState();
    document.addEventListener('visibilitychange', tellChange);
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function addLeaveListener(listener: () => void): () => void {
  const stop = addAppStateListener(state => {
    if (state !== 'active') listener();
  });
  window.addEventListener('pagehide', listener);
  return () => {
    stop();
    window.removeEventListener('pagehide', listener);
  };
}

/** A page of the system (settings, permissions) covers the app, as it would on a phone. */
export function setAway(away: boolean): void {
  isAway = away;
  tellChange();
}

function tellChange() {
  const state = currentAppState();
  if (state === last) return;
  last = state;
  for (const listener of [...listeners]) listener(state);
}
