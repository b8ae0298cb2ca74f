import type {PushService} from './pushService';

/** The service's library for browsers would be code fetched while the app runs; we do without. */
export function loadOneSignal(_appId: string): PushService | undefined {
  return undefined;
}
