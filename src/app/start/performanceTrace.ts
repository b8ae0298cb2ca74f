import {sendToSink} from '@/backend/firebase/eventSink';
import {navigationRef} from '@/navigation/navigationRef';
import {appVersion} from '@/platform/deviceInfo';

// How long the app's start and each change of screen take, for the service that gets the errors.

const startedAt = performance.now();

const sendSpan = (name: string, from: number, detail: Record<string, unknown> = {}): void => {
  const duration = Math.round(performance.now() - from);
  void sendToSink({service: 'performance', name, params: {appVersion, duration, ...detail}});
};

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
