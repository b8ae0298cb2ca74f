import {BugTracker} from '@/backend/errors/bugTracker';
import {isOneSignalEnabled} from '@/config/analytics/oneSignal';
import {pushService} from '@/config/services/pushService';
import {createKeyValue} from '@/platform/storage/keyValue';
import {uiSelectors} from '@/store/slices/ui';
import {store} from '@/store/store';
import {isFirstLaunch} from './attributionProperties';

export const ACQUISITION_SOURCE_STORAGE_ID = 'acquisitionSource';
export const ACQUISITION_CHANNEL_KEY = 'channel';

/** Media sources, in lower case, by the channel that they belong to. */
const CHANNELS: Readonly<Record<string, string>> = {
  apple_search_ads: 'apple_search_ads',
  'apple search ads': 'apple_search_ads',
  bytedanceglobal_int: 'tiktok',
  facebook: 'facebook',
  'facebook ads': 'facebook',
  google: 'google',
  'google ads': 'google',
  googleadwords_int: 'google',
  meta: 'facebook',
  organic: 'organic',
  restricted: 'facebook',
  tiktok: 'tiktok',
  tiktokglobal_int: 'tiktok',
};

const storage = createKeyValue(ACQUISITION_SOURCE_STORAGE_ID);
/** Waits for the push service to start. */
let pendingChannel: string | null = null;
let lastSentChannel: string | null = null;

export function normalizeAcquisitionChannel(source: unknown): string | null {
  if (typeof source !== 'string') return null;
  const name = source.trim().toLowerCase();
  return Object.hasOwn(CHANNELS, name) ? (CHANNELS[name] ?? null) : null;
}

function writeAcquisitionSourceTag(channel: string): void {
  if (channel === lastSentChannel) return;
  try {
    storage.set(ACQUISITION_CHANNEL_KEY, channel);
    if (isOneSignalEnabled() && uiSelectors.selectIsOneSignalInitialized(store.getState())) {
      pushService.addTag('source', channel);
      lastSentChannel = channel;
    } else {
      pendingChannel = channel;
      lastSentChannel = null;
    }
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** Only the first launch after the install tells where the learner came from. */
export function reportAcquisitionSourceFromInstallConversion(
  installData: Readonly<Record<string, unknown>>,
): void {
  if (!isFirstLaunch(installData)) return;
  const {af_status, media_source} = installData;
  const isOrganic = typeof af_status === 'string' && af_status.toLowerCase() === 'organic';
  const channel = isOrganic ? 'organic' : normalizeAcquisitionChannel(media_source);
  if (channel) writeAcquisitionSourceTag(channel);
}

export function reportAcquisitionSourceFromDeepLink(mediaSource: unknown): void {
  const channel = normalizeAcquisitionChannel(mediaSource);
  if (channel && channel !== 'organic') writeAcquisitionSourceTag(channel);
}

/** Sends what waited for the push service, once that has started. */
export function flushPendingAcquisitionSourceTag(): void {
  if (!pendingChannel) return;
  const channel = pendingChannel;
  pendingChannel = null;
  writeAcquisitionSourceTag(channel);
}

/** A new learner on this device gets the tag too. */
export function resendAcquisitionSourceTag(): void {
  try {
    const channel = normalizeAcquisitionChannel(storage.getString(ACQUISITION_CHANNEL_KEY));
    if (!channel || !isOneSignalEnabled()) return;
    lastSentChannel = null;
    writeAcquisitionSourceTag(channel);
  } catch (error) {
    BugTracker.notify(error);
  }
}
