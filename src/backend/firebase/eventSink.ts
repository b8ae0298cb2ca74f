import {localCloudUrl} from '@/platform/localCloud';

/** Where events and error reports go while no real service is set up: the local cloud lists them. */
export async function sendToSink(record: Record<string, unknown>): Promise<void> {
  try {
    // Sent as plain text, which needs no preflight, and finished even when the page closes.
    await fetch(`${localCloudUrl('analytics')}/_events`, {
      method: 'POST',
      keepalive: true,
      body: JSON.stringify({at: new Date().toISOString(), ...record}),
    });
  } catch {
    // Nobody misses a record of the local cloud.
  }
}
