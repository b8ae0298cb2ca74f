import {useEffect} from 'react';
import {isAppInDebuggingStage} from '@/backend/releaseStage';
import {updateRemoteConfigAnalytics} from '@/config/experiments/remoteConfigAnalytics';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {updateRemoteConfig} from '@/store/slices/configs';
import {selectIsFirstStart} from '@/store/slices/global';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {remoteConfigLearner} from './loadRemoteConfigs';

/** Debug builds and China mode never ask the server: the built-in values are put in force. */
export function useDebugRemoteConfig(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const isAppInChina = useAppSelector(getIsAppInChina);
  const isFirstStart = useAppSelector(selectIsFirstStart);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the first opening is one more occasion
  useEffect(() => {
    if (!isAppInDebuggingStage() && !isAppInChina) return;
    FeatureFlagService.initialize(REMOTE_CONFIG_DEFAULTS, {merge: true});
    dispatch(updateRemoteConfig(REMOTE_CONFIG_DEFAULTS));
    updateRemoteConfigAnalytics(REMOTE_CONFIG_DEFAULTS, remoteConfigLearner(store.getState()));
    dispatch(uiActions.setHasRemoteConfigAnswered(true));
  }, [isAppInChina, isFirstStart, dispatch, store]);
}
