import {type DeviceInfo, readDeviceInfo} from '@/platform/device/deviceInfo';
import {BugTracker} from './errors/bugTracker';

const NOTHING_KNOWN: DeviceInfo = {
  appVersion: '',
  brand: '',
  buildId: '',
  buildNumber: '',
  bundleId: '',
  isEmulator: false,
  manufacturer: '',
  model: '',
  systemName: '',
  systemVersion: '',
  uniqueId: '',
  userAgent: '',
};

/** The facts about the device that error reports and feedback carry; asked for once in a run. */
export class DeviceInfoSingleton {
  private static instance: DeviceInfoSingleton | null = null;

  isInitialized = false;
  /** Null before the first answer, undefined after a failed one. */
  private deviceInfo: DeviceInfo | null | undefined = null;

  static getInstance(): DeviceInfoSingleton {
    DeviceInfoSingleton.instance ??= new DeviceInfoSingleton();
    return DeviceInfoSingleton.instance;
  }

  static resetInstance(): void {
    DeviceInfoSingleton.instance = null;
  }

  async initializeDeviceInfo(): Promise<void> {
    if (this.isInitialized) return;
    this.deviceInfo = await this.fetchDeviceInfo();
    this.isInitialized = true;
  }

  getDeviceInfo(): DeviceInfo | null | undefined {
    return this.deviceInfo;
  }

  async fetchDeviceInfo(): Promise<DeviceInfo | undefined> {
    return this.deviceInfo ?? this.initDeviceInfo();
  }

  async initDeviceInfo(): Promise<DeviceInfo | undefined> {
    try {
      const known = Object.entries(await readDeviceInfo()).filter(([, value]) => value != null);
      return {...NOTHING_KNOWN, ...Object.fromEntries(known)};
    } catch (error) {
      BugTracker.notify(error);
      return undefined;
    }
  }
}
