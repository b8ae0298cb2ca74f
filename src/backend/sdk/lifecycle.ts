import {untilIdle} from '@/lib/whenIdle';
import {appVersion} from '@/platform/device/deviceInfo';
import {PLATFORM} from '@/platform/platformConstant';
import {createKeptRecords} from '@/platform/storage/keptRecords';
import {createKeyValue} from '@/platform/storage/keyValue';
import {networkDetector, untilOnline} from '../connectivity';
import {leaveBreadcrumb} from '../errors/breadcrumbs';
import {BugTracker} from '../errors/bugTracker';
import {getAuthUserID} from '../firebase/currentUser';
import {getDatabaseService} from '../firebase/facade';
import {QUEUE_KEY, VantuDatabaseSDK} from './client';
import type {SdkConfig} from './config';
import {createWebsocketEventHandlers, createWebsocketListeners} from './documentChanges';
import {currentEnvironment} from './endpoints';
import {AuthenticationError} from './errors';
import {catchUp, forgetMissedNews} from './missedNews';
import type {QueuedOperation} from './offlineQueue';
import {withOlderWrites} from './olderWrites';
import {
  onAutoSyncFailure,
  onNonRetryableFailure,
  onOperationQueued,
  onPermanentFailure,
} from './queueReports';

/** On a phone it holds the writes that have no answer yet. */
export const databaseSdkStorage = createKeyValue('database-sdk');
const waitingWrites = createKeptRecords<QueuedOperation>('database-sdk', QUEUE_KEY);

/** The signed-in learner's client; read it each time it is used, for it comes and goes. */
export let sdk: VantuDatabaseSDK | null = null;

let learnerId = '';
const readySubscribers = new Set<() => void>();

export function getIsSdkReady(): boolean {
  return sdk !== null;
}

export function subscribeSdkReady(callback: () => void): () => void {
  readySubscribers.add(callback);
  return () => {
    readySubscribers.delete(callback);
  };
}

/** The learner's client comes some time after the start and after a sign-in. */
export function whenSdkReady(): Promise<void> {
  if (sdk) return Promise.resolve();
  return new Promise(resolve => {
    const unsubscribe = subscribeSdkReady(() => {
      unsubscribe();
      resolve();
    });
  });
}

/**
 * Call it for every report of a signed-in learner; there is one client for each of them. A learner
 * whom the app remembers can have one before the sign-in service has looked the account up.
 */
export async function initializeSdk(uid = getAuthUserID() ?? ''): Promise<VantuDatabaseSDK> {
  // Another learner may have signed in without a sign-out in between.
  if (sdk && uid !== learnerId) cleanupSdk();
  if (sdk) return sdk;

  const client = VantuDatabaseSDK.initialize(createSdkConfiguration(uid));
  learnerId = uid;
  setSdk(client);
  void startSending(client);
  return client;
}

export function cleanupSdk() {
  sdk?.websocket.disconnect();
  VantuDatabaseSDK.destroyInstance();
  forgetMissedNews();
  setSdk(null);
}

function createSdkConfiguration(uid: string): SdkConfig {
  return {
    environment: currentEnvironment(),
    appVersion,
    platform: PLATFORM,
    getAuthToken: async () => {
      const auth = getDatabaseService.auth.get();
      await auth.authStateReady();
      const user = auth.currentUser;
      // A request that outlived a sign-out must not go out in the next learner's name.
      if (!user || user.uid !== uid) throw new AuthenticationError('No user is signed in');
      return user.getIdToken();
    },
    offline: {
      enabled: true,
      uid,
      maxQueueSize: 500,
      maxRetries: 5,
      networkDetector,
      records: withOlderWrites(waitingWrites, QUEUE_KEY, databaseSdkStorage, uid),
      onPermanentFailure,
      onNonRetryableFailure,
      onAutoSyncFailure,
      onNothingAwaited: catchUp,
      onOperationQueued,
    },
  };
}

async function startSending(client: VantuDatabaseSDK) {
  // At a start the first screen comes before.
  await untilIdle();
  await untilOnline();
  // The learner may have signed out meanwhile.
  if (sdk !== client) return;
  void client.offline.sendUntried();
  // Before the connection: it may also succeed later than its first try.
  client.websocket.addRoutedListener(createWebsocketListeners(), createWebsocketEventHandlers());
  try {
    await client.websocket.connect();
  } catch (error) {
    // Signing out ends a connection attempt; nobody needs to hear of that.
    if (sdk !== client) return;
    const message = 'SDK WebSocket connection failed';
    const reason = error instanceof Error ? error.message : String(error);
    leaveBreadcrumb(message, {error: reason}, 'error');
    void BugTracker.notify(error instanceof Error ? error : new Error(message));
  }
}

function setSdk(client: VantuDatabaseSDK | null) {
  if (client === sdk) return;
  sdk = client;
  for (const callback of [...readySubscribers]) callback();
}
