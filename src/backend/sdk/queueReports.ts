/*
 * Leaves a trail of what becomes of queued writes. The three failure handlers go through one
 * helper, which leaves the breadcrumb before it reports the error, so that the details are already
 * on the trail by then. Queueing a write is no failure and leaves only a breadcrumb.
 */
import {leaveBreadcrumb} from '../errors/breadcrumbs';
import {BugTracker} from '../errors/bugTracker';

/** Absent values give no text. */
export function safeStringify(value: unknown): string | undefined {
  try {
    // Throws on cycles and on BigInt values; the marker below keeps a report from failing over its
    // own params.
    return JSON.stringify(value);
  } catch {
    return '[unserializable]';
  }
}

function report(message: string, error: unknown, metadata: Record<string, unknown>) {
  leaveBreadcrumb(message, metadata, 'error');
  // A thrown value that is no Error, such as a string, gives way to an Error with the message.
  // Nobody waits for the notification.
  void BugTracker.notify(error instanceof Error ? error : new Error(message));
}

export function onPermanentFailure(
  service: string,
  method: string,
  error: unknown,
  params: unknown,
) {
  report(`Offline queue permanent failure: ${service}.${method}`, error, {
    service,
    method,
    params: safeStringify(params),
  });
}

export function onNonRetryableFailure(
  service: string,
  method: string,
  error: unknown,
  params: unknown,
) {
  report(`Offline queue dropped non-retryable op: ${service}.${method}`, error, {
    service,
    method,
    params: safeStringify(params),
  });
}

export function onAutoSyncFailure(error: unknown, queueLength: number) {
  report('Offline queue auto-sync failed', error, {queueLength});
}

export function onOperationQueued(
  service: string,
  method: string,
  params: unknown,
  queueLength: number,
) {
  leaveBreadcrumb(
    `Offline queue: ${service}.${method} queued`,
    {service, method, queueLength, params: safeStringify(params)},
    'process',
  );
}
