import Constants from 'expo-constants';
import {settings} from '../settings';
import {createKeyValue} from '../storage/keyValue';
import type {DeviceInfo} from '../types';
import {randomId} from './randomId';

export type {DeviceInfo};

export const appVersion = Constants.expoConfig?.version ?? '';
/** What Expo gives to builds without a number of their own. */
export const buildNumber = '1';
export const bundleId = settings.applicationId ?? '';
/** Tests of plain rules load this module where there is no browser. */
export const mayBeAutomated = globalThis.navigator?.webdriver ?? false;

export async function readDeviceInfo(): Promise<Partial<DeviceInfo>> {
  const browser = navigator.userAgent.match(/(Firefox|Edg|Chrome|Safari)\/([\d.]+)/);
  return {
    appVersion,
    brand: 'web',
    buildNumber,
    bundleId,
    isEmulator: false,
    manufacturer: navigator.vendor,
    model: browser?.[1],
    systemName: 'Web',
    systemVersion: browser?.[2],
    uniqueId: installationId(),
    userAgent: navigator.userAgent,
  };
}

/** A browser has no id of its own; this one lives as long as the app's data. */
function installationId(): string {
  const device = createKeyValue('device');
  const known = device.getString('installationId');
  if (known) return known;
  const fresh = randomId();
  device.set('installationId', fresh);
  return fresh;
}
