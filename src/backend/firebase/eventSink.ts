import {localCloudOrigin} from '@/platform/localCloud';

export type SinkRecord = {
  /** The service that would have got it. */
  service: string;
  name: string;
  params?: Record<string, unknown>;
  userId?: string | null;
  at?: string;
  [detail: string]: unknown;
};

/** Where events and error reports go while no real service is set up: the local cloud lists them. */
export async function sendToSink(...records: SinkRecord[]): Promise<void> {
  const at = new Date().toISOString();
  try {
    await fetch(`${localCloudOrigin()}/_events`, {
      method: 'POST',
      body: JSON.stringify(records.map(record => ({at, ...record}))),
    });
  } catch {
    // Nobody misses a record of the local cloud.
  }
}
