import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getDatabaseService} from '@/backend/firebase/facade';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {attributionClient} from '@/config/services/attributionClient';
import {retry} from '@/lib/retry';
import {stringifyUnknown} from '@/lib/stringifyUnknown';
import {wait} from '@/lib/wait';
import type {AppDispatch} from '@/store/rootReducer';
import {getLocalState, updateAppsFlyerData} from '@/store/slices/localSettings';
import {store} from '@/store/store';
import {getDeviceIds} from './deviceIds';

const ID_RETRY_DELAY = 500;
const WRITE_RETRY_DELAYS = [400, 900];

function messageOf(error: unknown): string {
  return (error instanceof Error && error.message) || stringifyUnknown(error);
}

/** The service's id of this device; asked twice, for the first try can come too early. */
async function findDeviceId(isActive: () => boolean): Promise<{id?: string; error?: unknown}> {
  const ask = () =>
    new Promise<{id?: string; error?: unknown}>(resolve => {
      attributionClient.getDeviceId((error, id) => resolve({error: error ?? undefined, id}));
    });
  const answer = await ask();
  if (!answer.error || !isActive()) return answer;
  await wait(ID_RETRY_DELAY);
  return isActive() ? ask() : answer;
}

/** Keeps what the install told, with the device's id, here and in the learner's documents. */
export async function persistInstallConversionRecord(context: {
  dispatch: AppDispatch;
  isActive: () => boolean;
  getLoginSnapshot: () => {isLoggedIn: boolean; uid: string};
  installData: Record<string, unknown>;
}): Promise<void> {
  const {dispatch, isActive, getLoginSnapshot, installData} = context;
  const {id, error} = await findDeviceId(isActive);
  if (!isActive()) return;
  dispatch(
    updateAppsFlyerData({
      appsFlyerID: id || null,
      installData,
      timestamp: new Date().toISOString(),
      ...(error !== undefined && {error: messageOf(error)}),
    }),
  );
  if (id) updateUserProperties({appsFlyerID: id});
  const {isLoggedIn, uid} = getLoginSnapshot();
  if (isLoggedIn && uid) void syncAppsFlyerDataToDatabase(uid);
  if (error !== undefined) {
    leaveBreadcrumb(
      'AppsFlyer getAppsFlyerUID failed after retry',
      {message: messageOf(error)},
      'error',
    );
  }
}

/** Copies the stored record, with the device's advertising ids, to the learner's documents. */
export async function persistAppsFlyerToFirestore(uid: string): Promise<void> {
  const record = getLocalState(store.getState()).appsFlyerData;
  if (!record) return;
  const ids = await getDeviceIds();
  const {appsFlyerID, installData, timestamp, error} = record;
  const appsFlyer = {
    appsFlyerID,
    installData,
    timestamp,
    ...(error !== undefined && {error}),
    platform: ids.platform,
    permission_status: ids.permission_status,
    ...(ids.platform === 'ios'
      ? {idfa: ids.idfa, idfv: ids.idfv}
      : {advertising_id: ids.advertising_id ?? ''}),
  };
  const {database} = getDatabaseService;
  await database.setDoc(database.doc(`analytics/${uid}`), {appsFlyer}, {merge: true});
  if (appsFlyerID) updateUserProperties({appsFlyerID});
}

const TRANSIENT_CODE =
  /unavailable|deadline-exceeded|resource-exhausted|aborted|cancelled|canceled/;
const TRANSIENT_MESSAGE = /network|offline|timeout|unreachable|connection|failed to connect/i;

/** Whether trying again may help. */
export function isTransientFirestoreLikeError(error: unknown): boolean {
  const code =
    typeof error === 'object' && error !== null && 'code' in error
      ? stringifyUnknown(error.code).toLowerCase()
      : '';
  return TRANSIENT_CODE.test(code) || TRANSIENT_MESSAGE.test(messageOf(error));
}

export async function syncAppsFlyerDataToDatabase(uid: string): Promise<void> {
  try {
    await retry(
      () => persistAppsFlyerToFirestore(uid),
      WRITE_RETRY_DELAYS,
      isTransientFirestoreLikeError,
    );
  } catch (error) {
    reportFailedSync(error);
  }
}

function reportFailedSync(value: unknown): void {
  const error =
    value instanceof Error
      ? value
      : new Error(value ? stringifyUnknown(value) : 'AppsFlyer sync failed');
  if (isTransientFirestoreLikeError(value)) {
    leaveBreadcrumb(
      'AppsFlyer Firestore sync failed after retries',
      {message: error.message},
      'error',
    );
    return;
  }
  console.warn('Failed to sync AppsFlyer data to database:', value);
  BugTracker.notify(error);
}
