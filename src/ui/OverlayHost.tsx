import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {createPlace, type Place, PlaceContent} from './place';

const PlaceContext = createContext<Place | null>(null);

/**
 * Lets what a part of a screen lays over itself cover what stands beside that part, too: a verdict the
 * main button, the dark layer of a tab the tab bar.
 */
export function OverlayHost({children}: {children?: ReactNode}) {
  const [place] = useState(createPlace);
  return (
    <PlaceContext value={place}>
      {children}
      <PlaceContent place={place} />
    </PlaceContext>
  );
}

/** Shows its children in the nearest host, or where it stands when there is none. */
export function InOverlayHost({children}: {children?: ReactNode}) {
  const place = use(PlaceContext);
  const frame = useRef(0);
  const frozen = useRef<ReactNode>(null);
  // The game's own answer to the tap is on the screen first; a sheet takes longer to build.
  useEffect(() => {
    frame.current = requestAnimationFrame(() => place?.show(children));
    return () => cancelAnimationFrame(frame.current);
  }, [place, children]);
  useLayoutEffect(() => {
    // A phone freezes a screen that lies two below the front. When it comes back, only this effect runs again.
    if (frozen.current) place?.show(frozen.current);
    return () => {
      // The effect above ends only after the next step was drawn.
      cancelAnimationFrame(frame.current);
      frozen.current = place?.read();
      place?.show(null);
    };
  }, [place]);
  return place ? null : children;
}
