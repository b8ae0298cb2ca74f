/*
 * Chooses the crash reporter when the module loads: native Crashlytics if the settings name a
 * Firebase project, otherwise the local one, which sends errors to the event sink.
 */
import {getCrashlytics, recordError} from '@react-native-firebase/crashlytics';
import {once} from '@/lib/once';
import {settings} from '@/platform/settings';
import {type CrashlyticsService, crashlytics as localCrashlytics} from './localCrashlytics';

const handle = once(() => getCrashlytics());

const nativeCrashlytics: CrashlyticsService = {
  get: handle,
  recordError: (error, jsErrorName) => recordError(handle(), error, jsErrorName),
};

export const crashlytics = settings.firebase ? nativeCrashlytics : localCrashlytics;
