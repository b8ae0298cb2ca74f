import type {BackListener, BackSubscription} from './backListener';

let listeners: {call: BackListener}[] = [];

export function addBackListener(call: BackListener): BackSubscription {
  const listener = {call};
  listeners.push(listener);
  return {
    remove() {
      listeners = listeners.filter(other => other !== listener);
    },
  };
}

/** A browser has no back button of its own kind: the Escape key takes its place. */
export function pressBack() {
  [...listeners].reverse().some(listener => listener.call());
}

// Modal windows take the key for themselves and stop it on its way here.
if (typeof window !== 'undefined') {
  window.addEventListener('keyup', event => {
    if (event.key === 'Escape') pressBack();
  });
}
