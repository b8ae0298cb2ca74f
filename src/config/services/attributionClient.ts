import type {UnifiedDeepLinkResult} from '@/config/attribution/attributionProperties';
import type {AppsFlyerJsonParseException} from '@/config/attribution/installConversion';
import {settings} from '@/platform/settings';
import {loadAppsFlyer} from './appsFlyerSdk';
import {createLocalAttribution} from './localAttribution';

export interface InstallConversionResult {
  status?: string;
  data?: Record<string, unknown>;
}

export type DeepLinkListener = (result: UnifiedDeepLinkResult) => void;
export type InstallConversionListener = (
  result: InstallConversionResult | AppsFlyerJsonParseException,
) => void;

interface AttributionOptions {
  appId?: string;
  devKey: string;
  isDebug: boolean;
  onDeepLinkListener: true;
  onInstallConversionDataListener: true;
  /** Seconds to wait for the answer to iOS's question about tracking. */
  timeToWaitForATTUserAuthorization: number;
}

/** What the app asks of the install-attribution service. Subscribing returns the way to stop. */
export interface AttributionClient {
  initialise(
    options: AttributionOptions,
    onSuccess: () => void,
    onError: (error?: unknown) => void,
  ): void;
  onDeepLink(listener: DeepLinkListener): () => void;
  onInstallConversionData(listener: InstallConversionListener): () => void;
  onInstallConversionFailure(listener: (failure?: {data?: unknown}) => void): () => void;
  getDeviceId(listener: (error: unknown, id?: string) => void): void;
  /** An empty text clears it. */
  setCustomerUserId(userId: string): void;
  logEvent(
    eventName: string,
    values: Record<string, unknown>,
    onSuccess: () => void,
    onError: (error?: unknown) => void,
  ): void;
}

export const attributionClient: AttributionClient =
  (settings.appsFlyerDevKey && loadAppsFlyer()) || createLocalAttribution();
