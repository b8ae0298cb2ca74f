import {
  connectDatabaseEmulator,
  forceWebSockets,
  getDatabase,
  goOnline,
  onValue,
  ref as realtimeRef,
} from 'firebase/database';
import {
  connectFirestoreEmulator,
  deleteDoc,
  deleteField,
  doc,
  getDoc,
  initializeFirestore,
  runTransaction,
  setDoc,
  type Transaction,
  updateDoc,
} from 'firebase/firestore/lite';
import {
  connectStorageEmulator,
  getDownloadURL,
  getMetadata,
  getStorage,
  ref as storageRef,
  uploadBytesResumable,
} from 'firebase/storage';
import {once} from '@/lib/once';
import {networkDetector} from '../connectivity';
import {analytics} from './analytics';
import {firebaseApp, firebaseLocalCloud} from './app';
import {auth} from './auth';
import {crashlytics} from './crashlytics';
import {functions} from './functions';
import {lookUpFile} from './lookUpFile';
import {remoteConfig} from './remoteConfig';

/** How long an interrupted upload is repeated; the library would go on for ten minutes. */
const UPLOAD_RETRY_MS = 10_000;

const firestore = once(() => {
  const database = initializeFirestore(firebaseApp(), {ignoreUndefinedProperties: true});
  const cloud = firebaseLocalCloud();
  if (cloud) connectFirestoreEmulator(database, cloud.host, cloud.port);
  return database;
});

const storage = once(() => {
  const service = getStorage(firebaseApp());
  // Whoever looks up a file tries again by himself, and a learner waits for the end of all attempts.
  service.maxOperationRetryTime = 0;
  service.maxUploadRetryTime = UPLOAD_RETRY_MS;
  const cloud = firebaseLocalCloud();
  if (cloud) connectStorageEmulator(service, cloud.host, cloud.port);
  return service;
});

const realtimeDatabase = once(() => {
  // After one failed connection the library would otherwise never try a web socket again.
  forceWebSockets();
  const database = getDatabase(firebaseApp());
  const cloud = firebaseLocalCloud();
  if (cloud) connectDatabaseEmulator(database, cloud.host, cloud.port);
  // On phones the library hears of no network, and would pause for up to five minutes.
  networkDetector.addListener(isOnline => {
    if (isOnline) goOnline(database);
  });
  return database;
});

/** All that the app uses of Firebase. Each service starts when one of its members is first used. */
export const getDatabaseService = {
  auth,
  database: {
    get: firestore,
    doc: (path: string, ...segments: string[]) => doc(firestore(), path, ...segments),
    getDoc,
    setDoc,
    updateDoc,
    deleteDoc,
    runTransaction: <T>(run: (transaction: Transaction) => Promise<T>) =>
      runTransaction(firestore(), run),
    deleteField,
  },
  storage: {
    get: storage,
    ref: (path: string) => storageRef(storage(), path),
    lookUpFile,
    getDownloadURL,
    getMetadata,
    uploadBytesResumable,
  },
  analytics,
  remoteConfig,
  functions,
  realtimeDatabase: {
    get: realtimeDatabase,
    ref: (path: string) => realtimeRef(realtimeDatabase(), path),
    onValue,
  },
  crashlytics,
};
