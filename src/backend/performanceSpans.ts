import {appVersion} from '@/platform/device/deviceInfo';
import {randomId} from '@/platform/device/randomId';
import {settings} from '@/platform/settings';
import {sendToSink} from './firebase/eventSink';
import {getCurrentReleaseStage} from './releaseStage';

type Detail = Record<string, string | undefined>;

/** Reports how long something took, for the service that gets the errors. Never fails. */
export function sendSpan(name: string, from: number, detail: Detail = {}): void {
  const duration = Math.round(performance.now() - from);
  const key = settings.errorReporterKey;
  if (!key) {
    void sendToSink({service: 'performance', name, params: {appVersion, duration, ...detail}});
    return;
  }
  fetch(`https://${key}.otlp.bugsnag.com/v1/traces`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify(toTrace(name, duration, detail)),
  }).catch(() => {
    // Offline; the others tell enough.
  });
}

/** Gives the function that ends the span. */
export function startSpan(name: string): () => void {
  const from = performance.now();
  return () => sendSpan(name, from);
}

/** One span that has just ended, in the form of OpenTelemetry. */
function toTrace(name: string, duration: number, detail: Detail) {
  const hex = () => randomId().replaceAll('-', '');
  const now = Date.now();
  const span = {
    traceId: hex(),
    spanId: hex().slice(0, 16),
    name,
    kind: 1,
    startTimeUnixNano: toNanoseconds(now - duration),
    endTimeUnixNano: toNanoseconds(now),
    attributes: toAttributes(detail),
  };
  const resource = {
    'service.name': 'vantu',
    'service.version': appVersion,
    'deployment.environment': getCurrentReleaseStage(),
  };
  return {
    resourceSpans: [
      {resource: {attributes: toAttributes(resource)}, scopeSpans: [{spans: [span]}]},
    ],
  };
}

/** As a text: the number is too large to be exact. */
const toNanoseconds = (ms: number) => `${ms}000000`;

const toAttributes = (values: Detail) =>
  Object.entries(values).map(([key, stringValue]) => ({key, value: {stringValue}}));
