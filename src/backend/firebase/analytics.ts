/*
 * Chooses the analytics service when the module loads: the native Firebase one if the settings
 * name a project, otherwise the local one of the same shape.
 */
import {
  getAnalytics,
  logEvent,
  setAnalyticsCollectionEnabled,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import {once} from '@/lib/once';
import {settings} from '@/platform/settings';
import {type AnalyticsService, analytics as localAnalytics} from './localAnalytics';

const handle = once(() => getAnalytics());

const nativeAnalytics: AnalyticsService = {
  get: handle,
  // The cast only selects the library's overload for custom events; the real name is what gets
  // sent.
  logEvent: async (name, properties, options) =>
    logEvent(handle(), name as 'custom', properties, options),
  setCollectionEnabled: enabled => setAnalyticsCollectionEnabled(handle(), enabled),
  setUserId: id => setUserId(handle(), id),
  setUserProperties: (properties, options) => setUserProperties(handle(), properties, options),
};

export const analytics = settings.firebase ? nativeAnalytics : localAnalytics;
