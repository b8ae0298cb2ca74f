import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {readDeviceInfo} from '@/platform/device/deviceInfo';
import {localeId, preferredLocales} from '@/platform/device/locale';
import {getWindowSize} from '@/platform/device/windowSize';
import {PLATFORM} from '@/platform/platformConstant';

/** The content's codes differ from the device's for these languages. */
const CONTENT_CODES: Readonly<Record<string, string>> = {nb: 'no', nn: 'no', id: 'in', ind: 'in'};

/** The device's language as a code of the content: "pt" for "pt_BR", "no" for "nb_NO". */
export function getDeviceLocale(): string {
  const language = (localeId() || 'en_US').split('_', 1)[0] ?? 'en';
  return CONTENT_CODES[language] ?? language;
}

export async function getDeviceDetails() {
  const info = await readDeviceInfo();
  return {
    getAppId: info.bundleId,
    getAppVersionCode: info.buildNumber,
    getAppVersionName: info.appVersion,
    getBrandName: info.brand,
    getDeviceUid: info.uniqueId,
    getIsEmulator: info.isEmulator ?? false,
    getManufacturerName: info.manufacturer,
    getModelName: info.model,
    getOsVersionCode: info.buildId,
    getSystemNameDetails: info.systemName,
    getSystemVersionName: info.systemVersion,
    getUserAgentDetails: info.userAgent,
  };
}

/** What the backend keeps about the device of a learner. */
export async function constructUserInfo() {
  const details = await getDeviceDetails();
  return {
    appId: details.getAppId,
    appVersionCode: details.getAppVersionCode,
    appVersionName: details.getAppVersionName,
    brand: details.getBrandName,
    deviceUid: details.getDeviceUid,
    lastOpenedMillis: String(Date.now()),
    locale: preferredLocales()[0]?.languageCode,
    manufacturer: details.getManufacturerName,
    model: details.getModelName,
    osName: details.getSystemNameDetails,
    osVersionCode: details.getOsVersionCode,
    osVersionName: details.getSystemVersionName,
    platform: PLATFORM,
  };
}

export function getDeviceDimensions() {
  return getWindowSize();
}

export async function updateRemoteUserInfo(appLanguage: string): Promise<void> {
  try {
    const userInfo = await constructUserInfo();
    if (!sdk) throw new Error('updateRemoteUserInfo: nobody is signed in');
    await sdk.profile.updateUserInfo({...userInfo, appLanguage});
  } catch (error) {
    BugTracker.notify(error);
  }
}
