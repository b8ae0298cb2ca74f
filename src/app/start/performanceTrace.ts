import {sendSpan} from '@/backend/performanceSpans';
import {startedAt} from '@/lib/startedAt';
import {navigationRef} from '@/navigation/navigationRef';

// How long the app's start and each change of screen take, for the service that gets the errors.

export const endAppStart = (): void => sendSpan('app_start', startedAt);

/** A change of screen lasts from the learner's request until the new screen has been drawn. */
export function traceNavigation(): () => void {
  let requestedAt = performance.now();
  const stopRequests = navigationRef.addListener('__unsafe_action__', () => {
    requestedAt = performance.now();
  });
  const stopStates = navigationRef.addListener('state', () => {
    const from = requestedAt;
    const route = navigationRef.getCurrentRoute()?.name;
    requestAnimationFrame(() => sendSpan('navigation', from, {route}));
  });
  return () => {
    stopRequests();
    stopStates();
  };
}
