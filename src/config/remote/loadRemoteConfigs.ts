import {BugTracker} from '@/backend/errors/bugTracker';
import {getDatabaseService} from '@/backend/firebase/facade';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {resolvePushAskVariant} from '@/config/experiments/pushAsk';
import {updateRemoteConfigAnalytics} from '@/config/experiments/remoteConfigAnalytics';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {isDeepEqual} from '@/lib/isDeepEqual';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {
  completeRemoteConfigs,
  REMOTE_CONFIG_DEFAULTS,
  type RemoteConfigs,
} from '@/store/defaults/remoteConfigDefaults';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {
  selectCurrentUserID,
  selectNativeLanguageCode,
  selectTargetLanguage,
} from '@/store/slices/auth';
import {updateRemoteConfig} from '@/store/slices/configs';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {selectRemoteConfig} from './selectors';

/** Every load asks the server. */
export const MINIMUM_INTERVAL_FETCH = 0;
const FETCH_TIMEOUT = 18_000;

/** The only keys that are taken from the server. */
export function getRemoteConfigParameters(): string[] {
  return Object.keys(REMOTE_CONFIG_DEFAULTS);
}

export function getExcludedRemoteConfigErrorCode(): string[] {
  return ['[remoteConfig/unknown] cancelled'];
}

interface RemoteValue {
  asString(): string;
  getSource(): string;
}

/** Values travel as text: JSON where it is JSON, else the text itself. */
function parseValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function mergeOverDefaults(values: Readonly<Record<string, RemoteValue>>): RemoteConfigs {
  const fetched = Object.entries(values).map(([key, value]) => [key, parseValue(value.asString())]);
  return completeRemoteConfigs(Object.fromEntries(fetched));
}

export function remoteConfigLearner(state: RootState) {
  return {
    nativeLanguage: selectNativeLanguageCode(state),
    targetLanguage: selectTargetLanguage(state),
    userId: selectCurrentUserID(state),
  };
}

/** Fetches the remote configuration and puts it in force; a failure leaves the stored one. */
export function doLoadRemoteConfigs(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isOpeningDeepLink = () => uiSelectors.selectIsDeepLinkClicked(getState());
    if (isOpeningDeepLink()) return;
    dispatch(uiActions.setIsFetchingRemoteConfig(true));
    try {
      const {remoteConfig} = getDatabaseService;
      await remoteConfig.setConfigSettings({
        fetchTimeMillis: FETCH_TIMEOUT,
        minimumFetchIntervalMillis: MINIMUM_INTERVAL_FETCH,
      });
      const hasNewValues = await remoteConfig.fetchAndActivate();
      const hasLateDeepLink = isOpeningDeepLink();
      const storedConfigs = selectRemoteConfig(getState());
      const values: Record<string, RemoteValue> = remoteConfig.getAll();
      const remoteConfigs = mergeOverDefaults(values);

      FeatureFlagService.initialize(remoteConfigs, {merge: true});
      dispatch(resolvePushAskVariant());
      if (isAppInTestingStage()) FeatureFlagService.setDebugMode(true);

      const hasServerValues = Object.values(values).some(value => value.getSource() === 'remote');
      if (hasNewValues || (hasServerValues && !isDeepEqual(remoteConfigs, storedConfigs))) {
        dispatch(updateRemoteConfig(remoteConfigs));
      }
      if (hasNewValues || !hasLateDeepLink) {
        updateRemoteConfigAnalytics(remoteConfigs, remoteConfigLearner(getState()));
        dispatch(uiActions.setHasRemoteConfigAnswered(true));
      }
    } catch (error) {
      const code = isPlainRecord(error) && typeof error.code === 'string' ? error.code : '';
      if (!getExcludedRemoteConfigErrorCode().includes(code)) BugTracker.notify(error);
    } finally {
      dispatch(uiActions.setIsFetchingRemoteConfig(false));
    }
  };
}
