import {BugTracker} from '@/backend/errors/bugTracker';
import {errorReporter} from '@/backend/errors/errorReporter';
import {getDatabaseService} from '@/backend/firebase/facade';
import {normalizeAppsFlyerEventParams} from '@/config/attribution/appsFlyerEventParams';
import {
  getTrackingStatus,
  requestTrackingPermission,
} from '@/config/attribution/trackingPermission';
import {isTrackingAllowed} from '@/config/attribution/trackingStatus';
import {attributionClient} from '@/config/services/attributionClient';
import {productAnalytics} from '@/config/services/productAnalytics';
import {pushService} from '@/config/services/pushService';
import {stringifyUnknown} from '@/lib/stringifyUnknown';
import {isAppUniversal, isInternationalUniversalApp} from '@/store/edition';
import type {AppThunk} from '@/store/rootReducer';
import {uiSelectors} from '@/store/slices/ui';
import {getOneSignalPlayerIdSafe, isOneSignalEnabled, writeOneSignalAppIdTag} from './oneSignal';
import {hasRealTagWrite, recordRealTagWrite, resetTagRegistry} from './tagRegistry';
import {ONESIGNAL_TAG_KEYS} from './vocabulary';

export type AnalyticsValues = Readonly<Record<string, unknown>>;

const isGiven = (value: unknown) => value !== undefined && value !== null;

/** Mirrors the listed keys as push tags, in the list's order. */
function writeTags(values: AnalyticsValues): void {
  for (const key of ONESIGNAL_TAG_KEYS) {
    if (!isGiven(values[key])) continue;
    const text = stringifyUnknown(values[key]);
    pushService.addTag(key, text);
    recordRealTagWrite(key, text);
  }
}

function asTexts(values: AnalyticsValues): Record<string, string> {
  return Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== undefined)
      .map(([key, value]) => [key, stringifyUnknown(value)]),
  );
}

function logAttributionEvent(eventName: string, parameters: AnalyticsValues): void {
  const onError = (error?: unknown) => {
    if (stringifyUnknown(error).includes('404')) {
      console.warn('AppsFlyer server unavailable:', error);
      return;
    }
    console.warn('AppsFlyer logEvent error:', error);
    BugTracker.notify(error);
  };
  const values = normalizeAppsFlyerEventParams(parameters);
  try {
    attributionClient.logEvent(eventName, values, () => {}, onError);
  } catch (error) {
    onError(error);
  }
}

/**
 * The one place that talks to the analytics services. Features use `logEvent` and
 * `updateUserProperties`, which also know about the time without internet.
 */
export const instanceAnalytics = {
  /** Forgets the learner in all services. */
  async clearUserProperties(): Promise<void> {
    try {
      if (isAppUniversal()) attributionClient.setCustomerUserId('');
      if (isOneSignalEnabled()) {
        pushService.logout();
        writeOneSignalAppIdTag();
      }
      resetTagRegistry();
      productAnalytics.reset();
    } catch (error) {
      BugTracker.notify(error);
    }
  },

  logEvent(eventName: string, parameters: AnalyticsValues = {}): AppThunk<Promise<void>> {
    return async (_dispatch, getState) => {
      try {
        const state = getState();
        if (isInternationalUniversalApp() && uiSelectors.selectIsAppsFlyerInitialized(state)) {
          logAttributionEvent(eventName, parameters);
        }
        if (isOneSignalEnabled() && uiSelectors.selectIsOneSignalInitialized(state)) {
          writeTags(parameters);
        }
        productAnalytics.track(eventName, parameters);
        await getDatabaseService.analytics.logEvent(eventName, parameters);
      } catch (error) {
        BugTracker.notify(error);
      }
    };
  },

  /** First values of a learner's properties: none of them replaces one that was learned before. */
  prepareInitialUser(
    setOnce: AnalyticsValues,
    set: AnalyticsValues,
    {isInitialized = false, syncOneSignalTags = true} = {},
  ): void {
    try {
      const firstTexts = asTexts(setOnce);
      const texts = asTexts(set);
      if (Object.keys(firstTexts).length > 0) productAnalytics.identify({setOnce: firstTexts});
      if (Object.keys(texts).length > 0) productAnalytics.identify({set: texts});
      if (!isOneSignalEnabled() || !isInitialized || !syncOneSignalTags) return;
      for (const key of ONESIGNAL_TAG_KEYS) {
        const text = texts[key];
        if (text !== undefined) {
          pushService.addTag(key, text);
          recordRealTagWrite(key, text);
        } else if (firstTexts[key] !== undefined && !hasRealTagWrite(key)) {
          pushService.addTag(key, firstTexts[key]);
        }
      }
    } catch (error) {
      BugTracker.notify(error);
    }
  },

  /** A null value removes its property, an absent one is passed over. */
  prepareUser(
    properties: AnalyticsValues | null | undefined,
    isOneSignalInitialized: boolean,
  ): void {
    if (!properties) return;
    try {
      const set: Record<string, string | unknown[]> = {};
      const unset: string[] = [];
      for (const [key, value] of Object.entries(properties)) {
        if (value === null) unset.push(key);
        else if (value !== undefined)
          set[key] = Array.isArray(value) ? value : stringifyUnknown(value);
      }
      productAnalytics.identify({set, unset});
      if (isOneSignalEnabled() && isOneSignalInitialized) writeTags(properties);
    } catch (error) {
      BugTracker.notify(error);
    }
  },

  async requestTrackingPermissions(): Promise<boolean> {
    try {
      const status = await getTrackingStatus();
      const answer = await requestTrackingPermission();
      return isTrackingAllowed(status) || isTrackingAllowed(answer);
    } catch (error) {
      BugTracker.notify(error);
      return false;
    }
  },

  /** Runs at every return of the internet. */
  async setAnalyticsCollectionEnabled(
    isEnabled: boolean,
    onReady: (isReady: true) => void,
  ): Promise<void> {
    try {
      await getDatabaseService.analytics.setCollectionEnabled(isEnabled);
      await productAnalytics.start();
      onReady(true);
    } catch (error) {
      BugTracker.notify(error);
    }
  },

  async setUserID(
    user: {uid: string; email?: string | null; displayName?: string | null},
    language: string,
  ): Promise<void> {
    try {
      productAnalytics.setUserId(user.uid);
      if (isOneSignalEnabled()) {
        pushService.login(user.uid);
        writeOneSignalAppIdTag();
      }
      await getDatabaseService.analytics.setUserId(user.uid);
      errorReporter.setUser(user.uid, user.email ?? undefined, user.displayName ?? undefined);
      await getOneSignalPlayerIdSafe();
      if (isOneSignalEnabled()) pushService.setLanguage(language);
    } catch (error) {
      BugTracker.notify(error);
    }
  },
};
