import type {AttributionClient} from './attributionClient';

export function loadAppsFlyer(): AttributionClient | undefined {
  // Not imported above: the library reaches for its native part as soon as it is read.
  const {default: appsFlyer} =
    require('react-native-appsflyer') as typeof import('react-native-appsflyer');
  return {
    initialise: (options, onSuccess, onError) => appsFlyer.initSdk(options, onSuccess, onError),
    onDeepLink: listener => appsFlyer.onDeepLink(listener),
    onInstallConversionData: listener => appsFlyer.onInstallConversionData(listener),
    onInstallConversionFailure: listener => appsFlyer.onInstallConversionFailure(listener),
    getDeviceId: listener => appsFlyer.getAppsFlyerUID(listener),
    setCustomerUserId: userId => appsFlyer.setCustomerUserId(userId),
    logEvent: (eventName, values, onSuccess, onError) =>
      appsFlyer.logEvent(eventName, values, onSuccess, onError),
  };
}
