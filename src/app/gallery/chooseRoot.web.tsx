import {type ComponentType, lazy, Suspense} from 'react';
import {isAppInTestingStage} from '@/backend/releaseStage';

/** Developers see every component at `?gallery`; for everybody else there is only the app. */
export function chooseRoot(App: ComponentType): ComponentType {
  const isAsked = new URLSearchParams(location.search).has('gallery');
  if (!isAsked || !isAppInTestingStage()) return App;
  const Gallery = lazy(() => import('./Gallery'));
  return () => (
    <Suspense>
      <Gallery />
    </Suspense>
  );
}
