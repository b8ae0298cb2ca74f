import {type TurboModule, TurboModuleRegistry} from 'react-native';
import type {PermissionName, PermissionRationale, PermissionStatus} from '../types';
import {showAlert} from './alert';

export type {PermissionName, PermissionRationale, PermissionStatus};

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
}

/** Only Android has it. */
interface AndroidPermissions extends TurboModule {
  shouldShowRequestPermissionRationale(name: string): Promise<boolean>;
}

interface Facility {
  check(): Promise<Answer>;
  request(): Promise<Answer>;
}

async function facilityOf(name: PermissionName): Promise<Facility> {
  switch (name) {
    case 'android.permission.RECORD_AUDIO': {
      const audio = await import('expo-audio');
      return {
        check: audio.getRecordingPermissionsAsync,
        request: audio.requestRecordingPermissionsAsync,
      };
    }
    case 'android.permission.CAMERA': {
      const picker = await import('expo-image-picker');
      return {
        check: picker.getCameraPermissionsAsync,
        request: picker.requestCameraPermissionsAsync,
      };
    }
    case 'android.permission.POST_NOTIFICATIONS': {
      const notifications = await import('expo-notifications');
      return {
        check: notifications.getPermissionsAsync,
        request: notifications.requestPermissionsAsync,
      };
    }
    case 'ios.permission.SPEECH_RECOGNITION': {
      const {check, request} = await import('react-native-permissions');
      const toAnswer = (status: string) => ({
        granted: status === 'granted',
        canAskAgain: status === 'denied',
      });
      return {
        check: async () => toAnswer(await check(name)),
        request: async () => toAnswer(await request(name)),
      };
    }
  }
}

/** Looks without asking. */
export async function checkPermission(name: PermissionName): Promise<PermissionStatus> {
  return toStatus(await (await facilityOf(name)).check());
}

/**
 * Asks the learner, as far as the system still shows its question. After a refusal the rationale,
 * if there is one, comes first.
 */
export async function requestPermission(
  name: PermissionName,
  rationale?: PermissionRationale,
): Promise<PermissionStatus> {
  if (rationale && (await canAskAgain(name)) && !(await explain(rationale))) return 'denied';
  return toStatus(await (await facilityOf(name)).request());
}

/** True after a refusal while the system would still show its question. */
export async function canAskAgain(name: PermissionName): Promise<boolean> {
  // The libraries' answers don't tell a refusal from a question that was never put.
  const android = TurboModuleRegistry.get<AndroidPermissions>('PermissionsAndroid');
  return (await android?.shouldShowRequestPermissionRationale(name)) ?? false;
}

function toStatus({granted, canAskAgain}: Answer): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

function explain({title, message, ...buttons}: PermissionRationale): Promise<boolean> {
  return new Promise(resolve => {
    const refusing = [buttons.buttonNeutral, buttons.buttonNegative].filter(text => text);
    showAlert(title, message, [
      ...refusing.map(text => ({text: text ?? '', onPress: () => resolve(false)})),
      {text: buttons.buttonPositive, onPress: () => resolve(true)},
    ]);
  });
}
