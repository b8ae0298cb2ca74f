import {isInternetConnected} from '@/backend/connectivity';
import {showAlert} from '@/platform/system/alert';

/** Runs the action, or says why it can't. */
export async function showOfflineAlertIfNeeded(action: () => void, message: string): Promise<void> {
  if (await isInternetConnected()) action();
  else showAlert(message);
}
