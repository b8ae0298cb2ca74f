import {useSyncExternalStore} from 'react';
import type {View} from 'react-native';
import type {Frame, Size} from '../types';

export type {Frame, Size};

// On a wide screen the app stands in a column (see public/index.html), which is its window.

let size: Size = {width: 0, height: 0};
// Asking the page makes it lay itself out at once, which every component of a long list would do.
let isKnown = false;

export function getWindowSize(): Size {
  // Styles read it when they are loaded, in tests without a page, too.
  if (isKnown || typeof document === 'undefined') return size;
  const {clientWidth: width, clientHeight: height} = document.body;
  if (width !== size.width || height !== size.height) size = {width, height};
  isKnown = height > 0;
  return size;
}

// The first listener, so that all others find the new size.
globalThis.window?.addEventListener('resize', () => {
  isKnown = false;
});

export function useWindowSize(): Size {
  return useSyncExternalStore(listen, getWindowSize);
}

function listen(changed: () => void): () => void {
  window.addEventListener('resize', changed);
  return () => window.removeEventListener('resize', changed);
}

export async function measureInWindow(view: View): Promise<Frame> {
  const column = document.body.getBoundingClientRect();
  const {x, y, width, height} = (view as unknown as Element).getBoundingClientRect();
  return {x: x - column.x, y: y - column.y, width, height};
}
