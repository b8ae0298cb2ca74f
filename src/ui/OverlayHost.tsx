import {createContext, type ReactNode, use, useLayoutEffect, useState} from 'react';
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
  // Layout effects end before the next step is drawn, and run again when a phone has frozen the screen below others.
  useLayoutEffect(() => {
    // The game's own answer to the tap is on the screen first; a sheet takes longer to build.
    const frame = requestAnimationFrame(() => place?.show(children));
    return () => cancelAnimationFrame(frame);
  }, [place, children]);
  useLayoutEffect(() => () => place?.show(null), [place]);
  return place ? null : children;
}
