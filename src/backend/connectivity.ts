import {
  addNetworkListener,
  getNetworkState,
  type NetworkReport,
  refreshNetworkState,
} from '@/platform/network/network';
import {createConnectivityDetector, isReportOnline} from './sdk/network';

const LONGEST_HOLD_MS = 2000;

let release = () => {};
const signInRestored = new Promise<void>(resolve => {
  release = resolve;
});

/** The reports that listeners waited for may go out: it is known who is signed in. */
export const markSignInRestored = () => release();

/**
 * Calls back with each report. What an app does when it first comes online needs the learner's
 * client, so the first report waits for the stored sign-in, but never long.
 */
export function addConnectivityListener(listener: (report: NetworkReport) => void): () => void {
  let latest: NetworkReport | undefined;
  let isOpen = false;
  const open = () => {
    if (isOpen) return;
    isOpen = true;
    if (latest) listener(latest);
  };
  const timer = setTimeout(open, LONGEST_HOLD_MS);
  signInRestored.then(open);
  const unsubscribe = addNetworkListener(report => {
    latest = report;
    if (isOpen) listener(report);
  });
  return () => {
    isOpen = true;
    latest = undefined;
    clearTimeout(timer);
    unsubscribe();
  };
}

/** Online until told otherwise; the database client, its queue and its push channel go by it. */
export const networkDetector = createConnectivityDetector({addListener: addNetworkListener});

/** Asks once. A reachability that is not known yet counts as reachable. */
export async function isDeviceOnline(): Promise<boolean> {
  try {
    return isReportOnline(await getNetworkState());
  } catch {
    return false;
  }
}

/** Asks once. A reachability that is not known yet counts as not reachable. */
export async function isInternetConnected(): Promise<boolean> {
  const {isConnected, isInternetReachable} = await getNetworkState();
  return isConnected === true && isInternetReachable === true;
}

/** For when something has just failed. Looks anew, and tells the listeners, too. */
export async function isConnectionLost(): Promise<boolean> {
  const {isInternetReachable} = await refreshNetworkState();
  return isInternetReachable === false;
}

/** Resolves as soon as the device is online. */
export async function untilOnline(): Promise<void> {
  if (await isDeviceOnline()) return;
  let stop = () => {};
  await new Promise<void>(resolve => {
    stop = networkDetector.addListener(isOnline => {
      if (isOnline) resolve();
    });
  });
  stop();
}
