import {useEffect, useEffectEvent} from 'react';
import {mergeAppsFlyerPayloadForAttribution} from '@/config/attribution/flattenAttribution';
import {pushService} from '@/config/services/pushService';
import {
  selectIsOneSignalAllowedForApp,
  switchPushService,
} from '@/config/services/pushServiceSwitch';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {openOrHoldDeepLink} from '../deep-links/openOrHoldDeepLink';
import {useDeepLinkNavigation} from '../deep-links/useDeepLinkNavigation';

/** A tap may open an app that runs but is not drawn, as in `useAppsFlyerDeepLink`. */
let stopTaps = () => {};

/** Receives push messages where this edition may, and opens the links that they carry. */
export function OneSignalService() {
  const dispatch = useAppDispatch();
  const service = useDeepLinkNavigation();
  const isAllowed = useAppSelector(selectIsOneSignalAllowedForApp);

  const openLink = useEffectEvent((link: unknown) => {
    const parameters = extractRawQueryParams(link);
    if (Object.keys(parameters).length === 0) return;
    const payload = mergeAppsFlyerPayloadForAttribution({link, ...parameters});
    openOrHoldDeepLink(payload, dispatch, service);
  });
  useEffect(() => {
    const isOn = dispatch(switchPushService(isAllowed));
    stopTaps();
    if (!isOn) return;
    stopTaps = pushService.onMessageTap(({deeplink}) => {
      try {
        openLink(deeplink);
      } catch (error) {
        console.warn('OneSignal notification click handler error:', error);
      }
    });
  }, [isAllowed, dispatch]);

  return null;
}

export function extractRawQueryParams(url: unknown): Record<string, string> {
  const query = typeof url === 'string' ? url.match(/\?([^#]*)/)?.[1] : undefined;
  // On phones `URLSearchParams` ends a value at its first "=".
  const escaped = query?.replace(/=([^&]*)/g, (_, value) => `=${value.replaceAll('=', '%3D')}`);
  return Object.fromEntries(new URLSearchParams(escaped));
}
