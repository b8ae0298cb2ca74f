import {useEffect, useEffectEvent, useState} from 'react';
import {updateIsAppInChina} from '@/account/auth/chinaCheck';
import {addConnectivityListener} from '@/backend/connectivity';
import {isAppInDebuggingStage} from '@/backend/releaseStage';
import {instanceAnalytics} from '@/config/analytics/instanceAnalytics';
import {logOpenAppFirstEvent} from '@/config/analytics/logEvent';
import {resolvePushAskVariant} from '@/config/experiments/pushAsk';
import {doLoadRemoteConfigs} from '@/config/remote/loadRemoteConfigs';
import {isScreenshotsApp} from '@/store/edition';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {openAppFirstTime, selectIsFirstStart} from '@/store/slices/global';
import {uiActions, uiSelectors} from '@/store/slices/ui';

/** Tells the app whether it is online, and does what has to follow each time it comes online. */
export function NetworkHandler() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const [isAnalyticsReady, setIsAnalyticsReady] = useState(false);
  const isFirstStart = useAppSelector(selectIsFirstStart);

  const checkConnectivity = async () => {
    if (isScreenshotsApp()) return;
    void instanceAnalytics.setAnalyticsCollectionEnabled(true, setIsAnalyticsReady);
    const isInChina = await dispatch(updateIsAppInChina());
    if (isInChina || isAppInDebuggingStage()) {
      dispatch(resolvePushAskVariant());
    } else if (!uiSelectors.selectIsFetchingRemoteConfig(store.getState())) {
      void dispatch(doLoadRemoteConfigs());
    }
    dispatch(uiActions.closeSpinner());
  };

  const onReport = useEffectEvent((isReachable: boolean) => {
    dispatch(uiActions.setIsInternetReachable(isReachable));
    if (isReachable) checkConnectivity().catch(() => dispatch(uiActions.closeSpinner()));
  });

  useEffect(
    () =>
      addConnectivityListener(({isConnected, isInternetReachable}) => {
        if (isConnected !== null && isInternetReachable !== null) {
          onReport(isConnected && isInternetReachable);
        }
      }),
    [],
  );

  useEffect(() => {
    if (!isFirstStart || !isAnalyticsReady) return;
    dispatch(openAppFirstTime());
    dispatch(logOpenAppFirstEvent());
  }, [isFirstStart, isAnalyticsReady, dispatch]);

  return null;
}
