import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {getLocalState} from '@/store/slices/localSettings';
import type {DeepLinkPayload} from '@/store/slices/ui';
import {store} from '@/store/store';
import {reportAcquisitionSourceFromDeepLink} from './acquisitionSource';
import {
  getDeepLinkStatus,
  getUserPropertiesFromDeepLinkData,
  mergeAppsFlyerIdIntoUserProperties,
  mergeGcdInstallIntoDeferredUdlUserProperties,
  normalizeAppsFlyerDeepLinkData,
  type UnifiedDeepLinkResult,
} from './attributionProperties';
import type {DeepLinkRouter} from './deepLinkRouter';

function skip(reason: string, detail?: string): void {
  leaveBreadcrumb(`AppsFlyer UDL skipped: ${reason}`, detail ? {detail} : {}, 'navigation');
}

/** A deep link's properties, with what is known about the install that it belongs to. */
function attributionOf(payload: DeepLinkPayload) {
  const record = getLocalState(store.getState()).appsFlyerData;
  const properties = mergeGcdInstallIntoDeferredUdlUserProperties(
    payload,
    getUserPropertiesFromDeepLinkData(payload),
    record?.installData,
  );
  return mergeAppsFlyerIdIntoUserProperties(record?.appsFlyerID, properties);
}

/** Opens a link that the attribution service found, and reports where it came from. */
export function handleAppsFlyerUnifiedDeepLink(
  result: UnifiedDeepLinkResult,
  router: DeepLinkRouter,
): void {
  const {status, isDeferred, data} = result;
  const deepLinkStatus = getDeepLinkStatus(result);
  if (isAppInTestingStage()) {
    const text = JSON.stringify({data, deepLinkStatus, isDeferred, status}, null, 2);
    console.log('AppsFlyer UDL raw payload', text);
  }
  const payload = normalizeAppsFlyerDeepLinkData(result);
  if (!payload) {
    if (status !== 'success') skip('status_not_success', status);
    else skip('deep_link_not_found', deepLinkStatus);
    return;
  }
  if (router.isWidgetDeepLink(payload)) {
    skip('widget_link');
    return;
  }

  reportAcquisitionSourceFromDeepLink(payload.media_source);
  updateUserProperties(attributionOf(payload));
  if (router.openDeepLink(payload) === 'failed') {
    const {campaign, media_source} = payload;
    leaveBreadcrumb('AppsFlyer UDL navigation not handled', {campaign, media_source}, 'navigation');
  }
}
