import {useEffect, useEffectEvent} from 'react';
import {attributionClient} from '@/config/services/attributionClient';
import type {UnifiedDeepLinkResult} from './attributionProperties';
import {useAppsFlyerCuidCoordinator} from './customerUserId';
import type {DeepLinkRouter} from './deepLinkRouter';
import {handleAppsFlyerUnifiedDeepLink} from './handleUnifiedDeepLink';
import {markUdlListenerAttached} from './initGuard';
import {useAppsFlyerInstallConversion} from './useInstallConversion';

/** Connects the app to the install-attribution service; shows nothing. */
export function AppsFlyer({router}: {router: DeepLinkRouter}) {
  // The listener for links comes first: the client is not started before it is attached.
  useAppsFlyerDeepLink(router);
  useAppsFlyerInstallConversion();
  useAppsFlyerCuidCoordinator();
  return null;
}

/**
 * Links are heard until somebody else listens: on Android one may open an app that runs but is not drawn,
 * and comes before it is drawn again.
 */
let stopLinks = () => {};

export function useAppsFlyerDeepLink(router: DeepLinkRouter): void {
  const handle = useEffectEvent((result: UnifiedDeepLinkResult) =>
    handleAppsFlyerUnifiedDeepLink(result, router),
  );
  useEffect(() => {
    stopLinks();
    stopLinks = attributionClient.onDeepLink(result => handle(result));
    markUdlListenerAttached();
  }, []);
}
