import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';

type Place = {
  show(content: ReactNode): void;
  read(): ReactNode;
  subscribe(onChange: () => void): () => void;
};

const PlaceContext = createContext<Place | null>(null);

function createPlace(): Place {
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

/**
 * Lets what a game lays over the screen's bottom cover the main button, too, which stands outside
 * the game.
 */
export function FeedbackHost({children}: {children?: ReactNode}) {
  const [place] = useState(createPlace);
  return (
    <PlaceContext value={place}>
      {children}
      <Shown place={place} />
    </PlaceContext>
  );
}

function Shown({place}: {place: Place}) {
  return useSyncExternalStore(place.subscribe, place.read);
}

/** Shows its children in the nearest host, or where it stands when there is none. */
export function InFeedbackHost({children}: {children?: ReactNode}) {
  const place = use(PlaceContext);
  // The game's own answer to the tap is on the screen first; a sheet takes longer to build.
  useEffect(() => {
    const frame = requestAnimationFrame(() => place?.show(children));
    return () => cancelAnimationFrame(frame);
  }, [place, children]);
  useLayoutEffect(() => () => place?.show(null), [place]);
  return place ? null : children;
}
