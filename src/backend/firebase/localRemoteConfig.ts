/*
 * Fetches config entries from the local cloud and keeps the last good set in memory, from which
 * `getAll` builds typed readers. Before the first successful fetch there are no values at all.
 */
import {httpFetch} from '@/lib/http';
import {localCloudOrigin} from '@/platform/localCloud';

export type RemoteValue = {
  asString(): string;
  asNumber(): number;
  asBoolean(): boolean;
  getSource(): 'remote' | 'default' | 'static';
};

type RemoteConfigSettings = {
  fetchTimeMillis?: number;
  minimumFetchIntervalMillis?: number;
};

const TRUE_TEXTS = ['1', 'true', 't', 'yes', 'y', 'on'];

let active: Record<string, string> = {};
let timeout = 60_000;

/**
 * Firebase Remote Config as far as the app uses it, with the local cloud as its end. It has no quota
 * to save, so it asks at every call.
 */
export const remoteConfig = {
  get: () => remoteConfig,
  async fetchAndActivate(): Promise<boolean> {
    const response = await httpFetch(
      `${localCloudOrigin()}/v1/projects/vantu-local/namespaces/firebase:fetch`,
      {method: 'POST', body: '{}', signal: AbortSignal.timeout(timeout)},
    );
    // Throwing here leaves `active` untouched, so the earlier values stay in use after a failed
    // fetch.
    if (!response.ok) throw new Error(`Remote Config answered ${response.status}`);
    const {entries = {}}: {entries?: Record<string, string>} = await response.json();
    // Compares the serialised text, so the same entries in another key order also count as a
    // change.
    const hasChanged = JSON.stringify(entries) !== JSON.stringify(active);
    active = entries;
    return hasChanged;
  },
  getAll: (): Record<string, RemoteValue> =>
    Object.fromEntries(Object.entries(active).map(([key, text]) => [key, remoteValue(text)])),
  async setConfigSettings({fetchTimeMillis}: RemoteConfigSettings) {
    // A missing or zero time keeps the present timeout.
    if (fetchTimeMillis) timeout = fetchTimeMillis;
  },
};

export type RemoteConfigService = Omit<typeof remoteConfig, 'get'> & {get(): unknown};

function remoteValue(text: string): RemoteValue {
  return {
    asString: () => text,
    // Text that is no number, such as "abc", reads as 0 and not as NaN.
    asNumber: () => Number(text) || 0,
    asBoolean: () => TRUE_TEXTS.includes(text.toLowerCase()),
    getSource: () => 'remote',
  };
}
