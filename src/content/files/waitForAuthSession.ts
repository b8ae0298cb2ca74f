import {getDatabaseService} from '@/backend/firebase/facade';

const AUTH_HYDRATION_TIMEOUT_MS = 3000;

/** True as soon as somebody is signed in; false when the time runs out first. */
export function waitForAuthSession(timeoutMs = AUTH_HYDRATION_TIMEOUT_MS): Promise<boolean> {
  return new Promise(resolve => {
    let unsubscribe: (() => void) | undefined;
    let isSettled = false;
    const settle = (isSignedIn: boolean) => {
      if (isSettled) return;
      isSettled = true;
      clearTimeout(timer);
      unsubscribe?.();
      resolve(isSignedIn);
    };
    const timer = setTimeout(settle, timeoutMs, false);
    try {
      unsubscribe = getDatabaseService.auth.onAuthStateChanged(user => {
        if (user) settle(true);
      });
    } catch {
      // Without the service the time simply runs out.
    }
    // The report may have come while the subscription was being made.
    if (isSettled) unsubscribe?.();
  });
}
