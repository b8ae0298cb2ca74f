import {useEffect, useEffectEvent, useState} from 'react';
import {updateIsAppInChina} from '@/account/auth/chinaCheck';
import {addConnectivityListener} from '@/backend/connectivity';
import {isAppInDebuggingStage} from '@/backend/releaseStage';
import {instanceAnalytics} from '@/config/analytics/instanceAnalytics';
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
    // The latest report comes again with each return to the app.
    if (isReachable === uiSelectors.selectIsInternetReachable(store.getState())) return;
    dispatch(uiActions.setIsInternetReachable(isReachable));
    if (isReachable) checkConnectivity().catch(() => dispatch(uiActions.closeSpinner()));
  });

  // Nobody looks: what the network does meanwhile starts no work.
  const isInBackground = useAppSelector(uiSelectors.selectAppState) === 'background';
  useEffect(() => {
    if (isInBackground) return;
    return addConnectivityListener(({isConnected, isInternetReachable}) => {
      if (isConnected !== null && isInternetReachable !== null) {
        onReport(isConnected && isInternetReachable);
      }
    });
  }, [isInBackground]);

  useEffect(() => {
    if (isFirstStart && isAnalyticsReady) dispatch(openAppFirstTime());
  }, [isFirstStart, isAnalyticsReady, dispatch]);

  return null;
}
