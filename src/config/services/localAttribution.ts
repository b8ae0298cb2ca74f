import {sendToSink} from '@/backend/firebase/eventSink';
import {randomId} from '@/platform/device/randomId';
import {createKeyValue} from '@/platform/storage/keyValue';
import {addUrlListener, getInitialUrl} from '@/platform/system/links';
import type {
  AttributionClient,
  DeepLinkListener,
  InstallConversionListener,
} from './attributionClient';
import {launchParameters} from './launchParameters';

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Stands in for the attribution service where it has no key or no library. An address with a media
 * source (`pid`) counts as a clicked campaign link, any other start as an organic one.
 */
export function createLocalAttribution(): AttributionClient {
  const storage = createKeyValue('localAttribution');
  const deepLinkListeners = new Set<DeepLinkListener>();
  const installListeners = new Set<InstallConversionListener>();
  const send = (name: string, params: Record<string, unknown>) =>
    void sendToSink({service: 'appsflyer', name, params});

  function deviceId(): string {
    const id = storage.getString('deviceId') ?? randomId();
    storage.set('deviceId', id);
    return id;
  }

  function report() {
    const parameters = launchParameters();
    const isCampaign = !!parameters.pid || !!parameters.media_source;
    const is_first_launch = !storage.getString('launched');
    storage.set('launched', 'true');
    const data = {
      ...(isCampaign ? parameters : {}),
      af_status: isCampaign ? 'Non-organic' : 'Organic',
      is_first_launch,
    };
    for (const listener of [...installListeners]) listener({status: 'success', data});
    if (isCampaign) reportLink(parameters);
  }

  function reportLink(data: Record<string, unknown>) {
    const link = {status: 'success', deepLinkStatus: 'FOUND', isDeferred: false, data};
    for (const listener of [...deepLinkListeners]) listener(link);
  }

  /** Links into the app name their screen: "vantu://open?screen=unit&screen_param_unit=2&status=active". */
  function openUrl(url: string | null) {
    const parameters = Object.fromEntries(new URLSearchParams(url?.split('?')[1]));
    if (parameters.screen) reportLink({...parameters, link: url});
  }

  return {
    initialise(_options, onSuccess) {
      setTimeout(() => {
        onSuccess();
        report();
        void getInitialUrl().then(openUrl);
        addUrlListener(openUrl);
      }, 0);
    },
    onDeepLink: listener => subscribe(deepLinkListeners, listener),
    onInstallConversionData: listener => subscribe(installListeners, listener),
    onInstallConversionFailure: () => () => {},
    getDeviceId: listener => listener(null, deviceId()),
    setCustomerUserId: userId => send('$user', {userId}),
    logEvent(eventName, values, onSuccess) {
      send(eventName, values);
      onSuccess();
    },
  };
}
