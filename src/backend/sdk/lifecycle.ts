import {appVersion} from '@/platform/device/deviceInfo';
import {PLATFORM} from '@/platform/platformConstant';
import {createKeyValue} from '@/platform/storage/keyValue';
import {isDeviceOnline, networkDetector} from '../connectivity';
import {leaveBreadcrumb} from '../errors/breadcrumbs';
import {BugTracker} from '../errors/bugTracker';
import {getAuthUserID} from '../firebase/currentUser';
import {getDatabaseService} from '../firebase/facade';
import {type SdkConfig, VantuDatabaseSDK} from './client';
import {createWebsocketEventHandlers, createWebsocketListeners} from './documentChanges';
import {getBaseUrl} from './endpoints';
import {AuthenticationError} from './errors';
import {handQueueTo} from './queueOwner';
import {
  onAutoSyncFailure,
  onNonRetryableFailure,
  onOperationQueued,
  onPermanentFailure,
} from './queueReports';

/** Holds the writes that wait for a connection. */
export const databaseSdkStorage = createKeyValue('database-sdk');

/** The signed-in learner's client; read it each time it is used, for it comes and goes. */
export let sdk: VantuDatabaseSDK | null = null;

let learnerId = '';
let isReady = false;
const readySubscribers = new Set<() => void>();

export function getIsSdkReady(): boolean {
  return isReady;
}

export function subscribeSdkReady(callback: () => void): () => void {
  readySubscribers.add(callback);
  return () => {
    readySubscribers.delete(callback);
  };
}

/** The learner's client comes some time after the start and after a sign-in. */
export function whenSdkReady(): Promise<void> {
  if (isReady) return Promise.resolve();
  return new Promise(resolve => {
    const unsubscribe = subscribeSdkReady(() => {
      unsubscribe();
      resolve();
    });
  });
}

/** Call it for every report of a signed-in learner; there is one client for each of them. */
export async function initializeSdk(): Promise<VantuDatabaseSDK> {
  const uid = getAuthUserID() ?? '';
  // Another learner may have signed in without a sign-out in between.
  if (sdk && uid !== learnerId) cleanupSdk();
  if (sdk) {
    setReady(true);
    return sdk;
  }

  if (uid) handQueueTo(uid, databaseSdkStorage);
  const client = new VantuDatabaseSDK(createSdkConfiguration(uid));
  sdk = client;
  learnerId = uid;

  const isOnline = await isDeviceOnline();
  // The learner may have signed out meanwhile.
  if (sdk !== client) return client;
  if (isOnline) {
    void syncOfflineOperations(client);
    void setupWebsocketConnection(client);
  }
  setReady(true);
  return client;
}

export function cleanupSdk() {
  sdk?.destroy();
  sdk = null;
  setReady(false);
}

function createSdkConfiguration(uid: string): SdkConfig {
  return {
    baseUrl: getBaseUrl(),
    appVersion,
    platform: PLATFORM,
    getAuthToken: async () => {
      const user = getDatabaseService.auth.get().currentUser;
      // A request that outlived a sign-out must not go out in the next learner's name.
      if (!user || user.uid !== uid) throw new AuthenticationError('No user is signed in');
      return user.getIdToken();
    },
    networkDetector,
    storage: databaseSdkStorage,
    onPermanentFailure,
    onNonRetryableFailure,
    onAutoSyncFailure,
    onOperationQueued,
  };
}

async function syncOfflineOperations({offline}: VantuDatabaseSDK) {
  if (offline.queueLength === 0) return;
  try {
    await offline.sync();
  } catch (error) {
    console.warn('The queued writes could not be sent:', error);
  }
}

async function setupWebsocketConnection(client: VantuDatabaseSDK) {
  try {
    await client.websocket.connect();
    client.websocket.addRoutedListener(createWebsocketListeners(), createWebsocketEventHandlers());
  } catch (error) {
    // Signing out ends a connection attempt; nobody needs to hear of that.
    if (sdk !== client) return;
    const message = 'SDK WebSocket connection failed';
    const reason = error instanceof Error ? error.message : String(error);
    leaveBreadcrumb(message, {error: reason}, 'error');
    void BugTracker.notify(error instanceof Error ? error : new Error(message));
  }
}

function setReady(ready: boolean) {
  if (ready === isReady) return;
  isReady = ready;
  for (const callback of [...readySubscribers]) callback();
}
