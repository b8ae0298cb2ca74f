import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import {Platform} from 'react-native';
import type {DeviceInfo} from '../types';

export type {DeviceInfo};

/** These three are known at once; everything else about the device has to be waited for. */
export const appVersion = Application.nativeApplicationVersion ?? '';
export const buildNumber = Application.nativeBuildVersion ?? '';
export const bundleId = Application.applicationId ?? '';
/** Phones do not tell whether a test taps or a person. */
export const mayBeAutomated = true;

/** The facts that the platform gives; what it does not know is missing. */
export async function readDeviceInfo(): Promise<Partial<DeviceInfo>> {
  const uniqueId =
    Platform.OS === 'android'
      ? Application.getAndroidId()
      : await Application.getIosIdForVendorAsync();
  return {
    appVersion,
    brand: Device.brand ?? undefined,
    buildId: Device.osBuildId ?? undefined,
    buildNumber,
    bundleId,
    isEmulator: !Device.isDevice,
    manufacturer: Device.manufacturer ?? undefined,
    model: Device.modelName ?? undefined,
    systemName: Device.osName ?? undefined,
    systemVersion: Device.osVersion ?? undefined,
    uniqueId: uniqueId ?? undefined,
    userAgent: (await Constants.getWebViewUserAgentAsync()) ?? undefined,
  };
}
