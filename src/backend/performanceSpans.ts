import {appVersion} from '@/platform/device/deviceInfo';
import {sendToSink} from './firebase/eventSink';

/** Reports how long something took, for the service that gets the errors. */
export function sendSpan(name: string, from: number, detail: Record<string, unknown> = {}): void {
  const duration = Math.round(performance.now() - from);
  void sendToSink({service: 'performance', name, params: {appVersion, duration, ...detail}});
}

/** Gives the function that ends the span. */
export function startSpan(name: string): () => void {
  const from = performance.now();
  return () => sendSpan(name, from);
}
