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

/** A browser has no back button of its own kind: a modal window passes on the Escape key. */
export function pressBack() {
  [...listeners].reverse().some(listener => listener.call());
}
