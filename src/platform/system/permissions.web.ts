import {inspect} from '../browser/inspect.web';
import {askAsSystem, remember, remembered} from '../browser/standIns.web';
import type {PermissionName, PermissionRationale, PermissionStatus} from '../types';

export type {PermissionName, PermissionRationale, PermissionStatus};

const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

/** Phones stop asking after the second refusal. */
const REFUSALS_UNTIL_BLOCKED = 2;

export async function checkPermission(name: PermissionName): Promise<PermissionStatus> {
  if (name === NOTIFICATIONS) return notificationStatus();
  const kind = name === 'android.permission.CAMERA' ? 'camera' : 'microphone';
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  if (!devices.some(device => device.kind === (kind === 'camera' ? 'videoinput' : 'audioinput'))) {
    // The page of the settings says what lacks.
    return 'blocked';
  }
  const {state} = await navigator.permissions.query({name: kind as PermissionDescriptor['name']});
  return state === 'granted' ? 'granted' : state === 'denied' ? 'blocked' : 'denied';
}

export async function requestPermission(
  name: PermissionName,
  _rationale?: PermissionRationale,
): Promise<PermissionStatus> {
  if (name === NOTIFICATIONS) return requestNotifications();
  const before = await checkPermission(name);
  if (before !== 'denied') return before;
  const isCamera = name === 'android.permission.CAMERA';
  try {
    const stream = await navigator.mediaDevices.getUserMedia({audio: !isCamera, video: isCamera});
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return checkPermission(name);
  }
}

export async function canAskAgain(name: PermissionName): Promise<boolean> {
  return name === NOTIFICATIONS && notificationStatus() === 'denied' && refusals() > 0;
}

function notificationStatus(): PermissionStatus {
  if (remembered('notificationsAllowed', false)) return 'granted';
  return refusals() < REFUSALS_UNTIL_BLOCKED ? 'denied' : 'blocked';
}

function refusals(): number {
  return remembered('notificationRefusals', 0);
}

async function requestNotifications(): Promise<PermissionStatus> {
  if (notificationStatus() !== 'denied') return notificationStatus();
  const answer = await askAsSystem('Allow Vantu to send you notifications?', '', [
    "Don't allow",
    'Allow',
  ]);
  if (answer === 1) allowNotifications(true);
  else remember('notificationRefusals', refusals() + 1);
  return notificationStatus();
}

/** What the learner chooses in the system settings. */
export function allowNotifications(isAllowed: boolean): void {
  remember('notificationsAllowed', isAllowed);
  remember('notificationRefusals', isAllowed ? 0 : REFUSALS_UNTIL_BLOCKED);
}

inspect({
  allowNotifications,
  get notificationPermission() {
    return notificationStatus();
  },
});
