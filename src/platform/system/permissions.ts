import {type TurboModule, TurboModuleRegistry} from 'react-native';
import {ANDROID_API_LEVEL, isIOS} from '../platformConstant';
import {createKeyValue} from '../storage/keyValue';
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

/** Nobody reads a question and taps faster: none was shown. */
const NO_QUESTION_MS = 500;

/**
 * "yes" for what Android asked without an earlier refusal. After a tap beside its question it asks again, but
 * Expo takes that for a refusal for good. Once the learner has "refused", Expo is right.
 */
const firstQuestions = createKeyValue('firstPermissionQuestions');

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
  return toStatus(name, await (await facilityOf(name)).check());
}

/**
 * Asks the learner, as far as the system still shows its question. After a refusal the rationale,
 * if there is one, comes first.
 */
export async function requestPermission(
  name: PermissionName,
  rationale?: PermissionRationale,
): Promise<PermissionStatus> {
  const {check, request} = await facilityOf(name);
  // Android covers the app for a moment even if there is nothing to ask.
  const known = toStatus(name, await check());
  if (known === 'granted') return known;
  const wasRefused = await canAskAgain(name);
  if (rationale && wasRefused && !(await explain(rationale))) return 'denied';
  const startedAt = Date.now();
  const answer = await request();
  if (canAsk(name)) {
    // A slow phone takes as long to find that there is nothing to ask.
    const wasAsked = Date.now() - startedAt >= NO_QUESTION_MS;
    const hasRefused = wasRefused || known === 'blocked';
    firstQuestions.set(name, hasRefused ? 'refused' : wasAsked ? 'yes' : '');
  }
  return toStatus(name, answer);
}

/** Before Android 13 nobody is asked for notifications. An iPhone's questions can't be closed. */
const canAsk = (name: PermissionName) =>
  !isIOS && (name !== 'android.permission.POST_NOTIFICATIONS' || ANDROID_API_LEVEL >= 33);

/** True after a refusal while the system would still show its question. */
export async function canAskAgain(name: PermissionName): Promise<boolean> {
  // The libraries' answers don't tell a refusal from a question that was never put.
  const android = TurboModuleRegistry.get<AndroidPermissions>('PermissionsAndroid');
  return (await android?.shouldShowRequestPermissionRationale(name)) ?? false;
}

function toStatus(name: PermissionName, answer: Answer): PermissionStatus {
  const question = firstQuestions.getString(name);
  if (answer.granted) {
    // Android forgets a refusal then, and asks again when this was for one time.
    if (question === 'refused') firstQuestions.set(name, 'yes');
    return 'granted';
  }
  return answer.canAskAgain || question === 'yes' ? 'denied' : 'blocked';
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
