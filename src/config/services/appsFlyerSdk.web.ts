import type {AttributionClient} from './attributionClient';

/** The service's library exists for phones only. */
export function loadAppsFlyer(): AttributionClient | undefined {
  return undefined;
}
