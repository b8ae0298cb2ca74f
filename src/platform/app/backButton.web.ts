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

/** Answers whether anything took the press. */
export function pressBack(): boolean {
  return [...listeners].reverse().some(listener => listener.call());
}

/** How often the browser's button can be pressed in a row before the page is touched again. */
const BACK_STEPS = 10;

/** The page's place among the entries that it has added to the browser's history. */
const readPlace = (): number => history.state?.place ?? 0;

/**
 * In a browser the Escape key is the back button, and so is the browser's own, which only moves within
 * the history: each press takes one of the entries that wait there for it. Browsers pass over entries
 * that were added before the page was touched.
 */
function hearBackButtons() {
  let isUntaken = false;
  // Modal windows take the key for themselves and stop it on its way here.
  window.addEventListener('keyup', event => {
    if (event.key === 'Escape') isUntaken = !pressBack();
  });

  let place = readPlace();
  const addEntries = () => {
    while (place < BACK_STEPS) {
      place += 1;
      history.pushState({place}, '');
    }
  };
  window.addEventListener('click', addEntries, true);
  window.addEventListener('keydown', addEntries, true);
  window.addEventListener('popstate', () => {
    const isBack = readPlace() < place;
    place = readPlace();
    if (!isBack) return;
    isUntaken = false;
    const press = new KeyboardEvent('keyup', {key: 'Escape', bubbles: true});
    (document.activeElement ?? document).dispatchEvent(press);
    // The first screen is left, and the page with it.
    if (isUntaken) history.go(-place - 1);
  });
}

if (typeof window !== 'undefined') hearBackButtons();
