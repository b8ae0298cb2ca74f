import {useEffect, useEffectEvent} from 'react';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {updateClickIDAction} from '@/backend/localSettingsThunks';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {attributionClient, type InstallConversionResult} from '@/config/services/attributionClient';
import {settings} from '@/platform/settings';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {updateUserReferrer} from '@/store/learnerActions';
import {selectCurrentUserData} from '@/store/slices/auth';
import {getLocalState, updateAppsFlyerData} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {reportAcquisitionSourceFromInstallConversion} from './acquisitionSource';
import {getUserPropertiesFromInstallConversionData} from './attributionProperties';
import {persistInstallConversionRecord} from './attributionRecord';
import {
  clearPendingAppsFlyerCustomerUserId,
  flushPendingAppsFlyerCustomerUserId,
} from './customerUserId';
import {
  invokeAppsFlyerInitSdkOnce,
  isAppsFlyerNativeInitInFlight,
  releaseAppsFlyerNativeInitInFlight,
} from './initGuard';
import {
  type AppsFlyerJsonParseException,
  extractReferrerAndClickIdFromGcdData,
  formatInstallConversionFailureDetail,
  isAppsFlyerJsonParseException,
  isLikelyTransientInstallConversionFailureDetail,
} from './installConversion';

const INIT_TIMEOUT = 25_000;
const MAX_DETAIL_LENGTH = 500;

/** Starts the attribution client and keeps what it tells about the install. */
export function useAppsFlyerInstallConversion(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {uid, isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const getLoginSnapshot = useEffectEvent(() => ({isLoggedIn: isUserLoggedIn, uid}));

  useEffect(() => {
    let isActive = true;
    const persist = (installData: Record<string, unknown>) =>
      persistInstallConversionRecord({
        dispatch,
        isActive: () => isActive,
        getLoginSnapshot: () => getLoginSnapshot(),
        installData,
      });

    const onData = (result: InstallConversionResult | AppsFlyerJsonParseException) => {
      if (!isActive) return;
      if (isAppsFlyerJsonParseException(result)) {
        const {message, data: raw} = result;
        BugTracker.notify(new Error(`AppsFlyer GCD parse error: ${message || 'unknown'}`));
        void persist({message, parseError: true, raw});
        return;
      }
      const data = result?.data ?? {};
      if (result?.status === 'success') {
        const {appsFlyerData} = getLocalState(store.getState());
        dispatch(
          updateAppsFlyerData({
            appsFlyerID: appsFlyerData?.appsFlyerID ?? null,
            installData: {...result},
            timestamp: new Date().toISOString(),
          }),
        );
        updateUserProperties(getUserPropertiesFromInstallConversionData(data));
        reportAcquisitionSourceFromInstallConversion(data);
      }
      const {referrer, clickID} = extractReferrerAndClickIdFromGcdData(data);
      if (referrer) dispatch(updateUserReferrer(referrer));
      if (clickID) dispatch(updateClickIDAction(clickID));
      void persist({...result});
    };

    const onFailure = (failure?: {data?: unknown}) => {
      if (!isActive) return;
      const detail = formatInstallConversionFailureDetail(failure);
      if (isLikelyTransientInstallConversionFailureDetail(detail)) {
        const isLong = detail.length > MAX_DETAIL_LENGTH;
        leaveBreadcrumb(
          'AppsFlyer GCD failure (transient or empty)',
          {detail: isLong ? `${detail.slice(0, MAX_DETAIL_LENGTH)}…` : detail},
          'error',
        );
      } else {
        BugTracker.notify(new Error(`AppsFlyer GCD failure: ${detail}`));
      }
      void persist({...failure});
    };

    const stopData = attributionClient.onInstallConversionData(onData);
    const stopFailure = attributionClient.onInstallConversionFailure(onFailure);

    const watchdog = setTimeout(() => {
      if (uiSelectors.selectIsAppsFlyerInitialized(store.getState())) return;
      if (!isAppsFlyerNativeInitInFlight()) return;
      BugTracker.notify(new Error(`[AppsFlyer] initSdk_no_callback_within_${INIT_TIMEOUT}ms`));
      leaveBreadcrumb(
        'AppsFlyer initSdk stuck — released JS in-flight guard',
        {ms: INIT_TIMEOUT},
        'error',
      );
      releaseAppsFlyerNativeInitInFlight();
    }, INIT_TIMEOUT);

    const fail = (error: unknown) => {
      clearTimeout(watchdog);
      BugTracker.notify(error);
      clearPendingAppsFlyerCustomerUserId();
      dispatch(uiActions.setIsAppsFlyerInitialized(false));
    };

    try {
      invokeAppsFlyerInitSdkOnce(({markSuccess, markFailure}) => {
        attributionClient.initialise(
          {
            appId: settings.appsFlyerAppId,
            devKey: settings.appsFlyerDevKey ?? '',
            isDebug: isAppInTestingStage(),
            onDeepLinkListener: true,
            onInstallConversionDataListener: true,
            timeToWaitForATTUserAuthorization: 20,
          },
          () => {
            clearTimeout(watchdog);
            dispatch(uiActions.setIsAppsFlyerInitialized(true));
            flushPendingAppsFlyerCustomerUserId();
            markSuccess();
          },
          error => {
            fail(error ?? new Error('AppsFlyer initSdk failed'));
            markFailure();
          },
        );
      });
    } catch (error) {
      fail(error instanceof Error ? error : new Error('AppsFlyer initSdk threw synchronously'));
    }

    return () => {
      isActive = false;
      clearTimeout(watchdog);
      stopData();
      stopFailure();
    };
  }, [dispatch, store]);
}
