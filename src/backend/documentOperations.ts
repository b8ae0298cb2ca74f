// Learners' records go through `sdk/`. This is for other documents, and keeps them while there is no network.
import type {Transaction} from 'firebase/firestore/lite';
import {retry} from '@/lib/retry';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectCurrentUserID} from '@/store/slices/auth';
import {removeDatabaseOperation, updateDatabase} from '@/store/slices/offlineMode';
import {uiSelectors} from '@/store/slices/ui';
import {BugTracker} from './errors/bugTracker';
import {getDatabaseService} from './firebase/facade';
import {FIRE_STORE_OPERATION, type FirestoreOperation} from './firestoreOperation';

type Fields = Record<string, unknown>;

/** Runs the operation now, or keeps it in the store until the internet can be reached. */
export const executeClientDatabase =
  (operation: FirestoreOperation): AppThunk<Promise<Fields | undefined>> =>
  async (dispatch, getState) => {
    if (!isSignedIn(getState())) return;
    if (!isReachable(getState())) {
      dispatch(updateDatabase(operation));
      return;
    }
    if (!isValidPath(operation.docPath)) {
      const path = JSON.stringify(operation.docPath);
      void BugTracker.notify(new Error(`Firestore operation is not valid ${path}`));
      return;
    }
    try {
      return await executeOperation(operation);
    } catch (error) {
      console.warn('A document operation failed:', operation.operation, operation.docPath, error);
    }
  };

/** All or nothing. When no attempt succeeds, each operation gets its chance on its own. */
export const executeFirestoreTransaction =
  (operations: FirestoreOperation[], attempts = 5): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isSignedIn(getState())) return;
    if (!isReachable(getState())) {
      for (const operation of operations) dispatch(updateDatabase(operation));
      return;
    }
    if (attempts < 1) return;
    const pauses = Array.from({length: attempts - 1}, (_, index) => 2 ** (index + 1) * 100);
    const runAll = () =>
      getDatabaseService.database.runTransaction(async transaction => {
        for (const operation of operations) await executeOperation(operation, transaction);
      });
    try {
      await retry(runAll, pauses);
    } catch (error) {
      void BugTracker.notify(error);
      for (const operation of operations) await dispatch(executeClientDatabase(operation));
    }
  };

let runningReplay: Promise<void> | null = null;

/**
 * Runs what was queued offline, in order. Each operation leaves the queue on its own, so that those
 * queued meanwhile stay; another learner's wait until that learner is back.
 */
export const replayDocumentOperations = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const replay = async () => {
    for (const operation of getState().offlineMode.databaseOperations) {
      const state = getState();
      if (!isSignedIn(state) || !isReachable(state)) return;
      if (belongsToAnother(operation, selectCurrentUserID(state))) continue;
      await dispatch(executeClientDatabase(operation));
      dispatch(removeDatabaseOperation(operation));
    }
  };
  runningReplay ??= replay().finally(() => {
    runningReplay = null;
  });
  return runningReplay;
};

const isSignedIn = (state: RootState) =>
  state.auth.isUserLoggedIn && selectCurrentUserID(state) !== '';

const isReachable = (state: RootState) => uiSelectors.selectIsInternetReachable(state) === true;

/** A missing id shows up as one of these texts in a path. */
const isId = (segment: string | undefined) =>
  segment !== undefined && !['', 'undefined', 'null'].includes(segment);

function isValidPath(docPath: string): boolean {
  const segments = docPath.split('/');
  return isId(segments[1]) && (segments.length < 3 || isId(segments[3]));
}

function belongsToAnother({docPath}: FirestoreOperation, uid: string): boolean {
  const [collection, owner] = docPath.split('/');
  return collection === 'users' && isId(owner) && owner !== uid;
}

async function executeOperation(
  {operation, docPath, data = {}, dataPath, propertiesPath}: FirestoreOperation,
  transaction?: Transaction,
): Promise<Fields | undefined> {
  const {database} = getDatabaseService;
  const reference = database.doc(docPath);
  switch (operation) {
    case FIRE_STORE_OPERATION.READ: {
      const snapshot = await (transaction
        ? transaction.get(reference)
        : database.getDoc(reference));
      if (!snapshot.exists()) return;
      if (!propertiesPath?.length) return snapshot.data();
      const found = propertiesPath.map(path => [path, snapshot.get(path)] as const);
      return Object.fromEntries(found.filter(([, value]) => value !== undefined));
    }
    case FIRE_STORE_OPERATION.CREATE:
    case FIRE_STORE_OPERATION.SET:
    case FIRE_STORE_OPERATION.SET_WITH_MERGE: {
      const options = {merge: operation === FIRE_STORE_OPERATION.SET_WITH_MERGE};
      if (transaction) transaction.set(reference, data, options);
      else await database.setDoc(reference, data, options);
      return;
    }
    case FIRE_STORE_OPERATION.UPDATE:
    case FIRE_STORE_OPERATION.DELETE_FIELD: {
      const changes =
        operation === FIRE_STORE_OPERATION.UPDATE
          ? data
          : {[dataPath ?? '']: database.deleteField()};
      if (transaction) transaction.update(reference, changes);
      else await database.updateDoc(reference, changes);
      return;
    }
    case FIRE_STORE_OPERATION.DELETE:
      if (transaction) transaction.delete(reference);
      else await database.deleteDoc(reference);
      return;
    case FIRE_STORE_OPERATION.NO_OPERATION:
      return;
    default:
      console.warn('Unknown operation type:', operation);
  }
}
