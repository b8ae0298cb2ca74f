import {type ReactNode, useSyncExternalStore} from 'react';

/** Where a component further away can show something. */
export type Place = {
  show(content: ReactNode): void;
  read(): ReactNode;
  subscribe(onChange: () => void): () => void;
};

export function createPlace(): Place {
  let shown: ReactNode = null;
  const listeners = new Set<() => void>();
  return {
    show(content) {
      shown = content;
      for (const listener of listeners) listener();
    },
    read: () => shown,
    subscribe(onChange) {
      listeners.add(onChange);
      return () => listeners.delete(onChange);
    },
  };
}

/** What is shown in a place. */
export function PlaceContent({place}: {place: Place}) {
  return useSyncExternalStore(place.subscribe, place.read);
}
