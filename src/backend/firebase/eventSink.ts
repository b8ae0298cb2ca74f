import {untilIdle} from '@/lib/whenIdle';
import {localCloudOrigin} from '@/platform/localCloud';
import {isAppInTestingStage} from '../releaseStage';

type SinkRecord = {
  /** The service that would have got it. */
  service: string;
  name: string;
  params?: Record<string, unknown>;
  userId?: string | null;
  at?: string;
  [detail: string]: unknown;
};

let waiting: SinkRecord[] = [];
let sending: Promise<void> | undefined;

/**
 * Where events and error reports go while no real service is set up: the local cloud lists them. A
 * published app has none beside it.
 */
export function sendToSink(...records: SinkRecord[]): Promise<void> {
  if (!isAppInTestingStage()) return Promise.resolve();
  const at = new Date().toISOString();
  waiting.push(...records.map(record => ({at, ...record})));
  // One request after the other: parallel ones could arrive in another order. The first screen comes
  // before them all.
  sending = (sending ?? untilIdle()).then(sendWaiting);
  return sending;
}

async function sendWaiting(): Promise<void> {
  if (waiting.length === 0) return;
  const records = waiting;
  waiting = [];
  try {
    await fetch(`${localCloudOrigin()}/_events`, {method: 'POST', body: JSON.stringify(records)});
  } catch {
    // Nobody misses a record of the local cloud.
  }
}
