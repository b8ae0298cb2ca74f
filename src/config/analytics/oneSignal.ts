import {BugTracker} from '@/backend/errors/bugTracker';
import {pushService} from '@/config/services/pushService';
import {once} from '@/lib/once';
import {isIOS} from '@/platform/platformConstant';
import {getAppLanguage, isAppUniversal} from '@/store/edition';

export const ONESIGNAL_LOGIN_TIMEOUT_MS = 60_000;

let isActiveForLanguageApp = false;

/** A single-language edition may use the push service only while remote configuration says so. */
export function setOneSignalActiveForLanguageApp(isActive: boolean): void {
  isActiveForLanguageApp = isActive;
}

export function isOneSignalEnabled(): boolean {
  return isAppUniversal() || isActiveForLanguageApp;
}

export function writeOneSignalAppIdTag(): void {
  try {
    if (isOneSignalEnabled()) pushService.addTag('app_id', getAppLanguage());
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** The push subscription's id; nothing when the service is off or fails. */
export async function getOneSignalPlayerIdSafe(): Promise<string | undefined> {
  try {
    return isOneSignalEnabled()
      ? ((await pushService.getSubscriptionId()) ?? undefined)
      : undefined;
  } catch (error) {
    BugTracker.notify(error);
  }
}

/**
 * For when notifications may appear. By itself the service registers an iPhone only at a start at which they
 * already may, unless pushes can also start the app in the background.
 */
export const registerForPushMessages = once(() => {
  if (isIOS && isOneSignalEnabled()) pushService.register().catch(BugTracker.notify);
});

/**
 * For when the app has cleared the system's list. On Android the service puts back what it doesn't know to be
 * gone, at each start for days.
 */
export function removePushMessages(): void {
  try {
    if (!isIOS && isOneSignalEnabled()) pushService.removeMessages();
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** Waits until the push service knows this user; false when the time runs out first. */
export function waitForOneSignalLogin(
  externalId: string | null | undefined,
  timeoutMs = ONESIGNAL_LOGIN_TIMEOUT_MS,
): Promise<boolean> {
  if (!isOneSignalEnabled() || !externalId) return Promise.resolve(true);
  return new Promise(resolve => {
    const settle = (isLoggedIn: boolean) => {
      clearTimeout(timer);
      stopListening();
      resolve(isLoggedIn);
    };
    const settleWhenKnown = (user: {externalId?: string; onesignalId?: string}) => {
      if (user.externalId === externalId && user.onesignalId) settle(true);
    };
    const timer = setTimeout(() => settle(false), timeoutMs);
    const stopListening = pushService.onUserChange(settleWhenKnown);
    pushService
      .getUserState()
      .then(settleWhenKnown)
      .catch(error => BugTracker.notify(error));
  });
}
