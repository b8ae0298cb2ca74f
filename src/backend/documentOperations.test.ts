import {configureStore} from '@reduxjs/toolkit';
import {loginUserSuccess} from '@/store/learnerActions';
import {rootReducer} from '@/store/rootReducer';
import {DEFAULT_AUTH_CURRENT_USER} from '@/store/slices/auth';
import {uiActions} from '@/store/slices/ui';
import {
  executeClientDatabase,
  executeFirestoreTransaction,
  replayDocumentOperations,
} from './documentOperations';
import {BugTracker} from './errors/bugTracker';
import {getDatabaseService} from './firebase/facade';
import type {FirestoreOperation} from './firestoreOperation';

jest.mock('./errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('./firebase/facade', () => ({
  getDatabaseService: {
    database: {doc: (path: string) => path, setDoc: jest.fn(), runTransaction: jest.fn()},
  },
}));

const {setDoc, runTransaction} = getDatabaseService.database as unknown as Record<
  'setDoc' | 'runTransaction',
  jest.Mock
>;
const notify = BugTracker.notify as jest.Mock;

const set = (docPath: string): FirestoreOperation => ({operation: 'set', docPath, data: {a: 1}});

function setUp({uid = 'ann', isReachable = true} = {}) {
  const store = configureStore({
    reducer: rootReducer,
    middleware: defaults => defaults({immutableCheck: false, serializableCheck: false}),
  });
  if (uid) store.dispatch(loginUserSuccess({...DEFAULT_AUTH_CURRENT_USER, uid}));
  const setReachable = (value: boolean) => store.dispatch(uiActions.setIsInternetReachable(value));
  setReachable(isReachable);
  const queued = () => store.getState().offlineMode.databaseOperations.map(({docPath}) => docPath);
  return {dispatch: store.dispatch, queued, setReachable};
}

const written = () => setDoc.mock.calls.map(([path]) => path);

beforeEach(() => {
  setDoc.mockReset();
  notify.mockReset();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['users/ann', true],
  ['users', false],
  ['users/undefined', false],
  ['users/ann/languageProgress', false],
  ['users/ann/languageProgress/null', false],
  ['users/ann/languageProgress/th', true],
])('the path %s is used: %s', async (path, isUsed) => {
  await setUp().dispatch(executeClientDatabase(set(path)));
  expect(written()).toEqual(isUsed ? [path] : []);
  expect(notify.mock.calls).toEqual(
    isUsed ? [] : [[new Error(`Firestore operation is not valid "${path}"`)]],
  );
});

test('offline an operation waits; signed out it is ignored; refused it is dropped', async () => {
  const offline = setUp({isReachable: false});
  await offline.dispatch(executeClientDatabase(set('users/ann')));
  await offline.dispatch(executeFirestoreTransaction([set('users/ann/a/b'), set('users/ann/a/c')]));
  expect(offline.queued()).toEqual(['users/ann', 'users/ann/a/b', 'users/ann/a/c']);

  const signedOut = setUp({uid: ''});
  await signedOut.dispatch(executeClientDatabase(set('users/ann')));
  expect(written()).toEqual([]);

  setDoc.mockRejectedValue(new Error('refused'));
  const online = setUp();
  await online.dispatch(executeClientDatabase(set('users/ann')));
  expect(online.queued()).toEqual([]);
});

test('a replay takes away what it ran, and nothing else', async () => {
  const {dispatch, queued, setReachable} = setUp({isReachable: false});
  for (const path of ['users/ann/a/1', 'users/ben/a/1', 'users/ann/a/2', 'users/ann/a/3']) {
    await dispatch(executeClientDatabase(set(path)));
  }
  setReachable(true);
  setDoc.mockImplementation(async path => {
    if (path !== 'users/ann/a/2') return;
    setReachable(false);
    await dispatch(executeClientDatabase(set('users/ann/a/1')));
  });
  await Promise.all([dispatch(replayDocumentOperations()), dispatch(replayDocumentOperations())]);
  expect(written()).toEqual(['users/ann/a/1', 'users/ann/a/2']);
  expect(queued()).toEqual(['users/ben/a/1', 'users/ann/a/3', 'users/ann/a/1']);
});

test('a transaction writes all at once; failing five times, each operation goes alone', async () => {
  const {dispatch} = setUp();
  const operations = [set('users/ann'), set('users/ann/a/b')];
  const transaction = {set: jest.fn()};
  runTransaction.mockImplementationOnce(run => run(transaction));
  await dispatch(executeFirestoreTransaction(operations));
  expect(transaction.set.mock.calls.map(([path]) => path)).toEqual(['users/ann', 'users/ann/a/b']);
  expect(written()).toEqual([]);

  jest.useFakeTimers();
  const failure = new Error('busy');
  runTransaction.mockReset().mockRejectedValue(failure);
  const done = dispatch(executeFirestoreTransaction(operations));
  await jest.advanceTimersByTimeAsync(2999);
  expect(runTransaction).toHaveBeenCalledTimes(4);
  await jest.advanceTimersByTimeAsync(1);
  await done;
  jest.useRealTimers();
  expect(runTransaction).toHaveBeenCalledTimes(5);
  expect(notify.mock.calls).toEqual([[failure]]);
  expect(written()).toEqual(['users/ann', 'users/ann/a/b']);
});
