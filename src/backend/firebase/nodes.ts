import type {DataSnapshot} from 'firebase/database';
import type {DocumentData} from 'firebase/firestore/lite';
import {getDatabaseService} from './facade';

/** Calls back with the value of a realtime-database node now and at every change; gives the function that ends it. */
export function createFirebaseListener(
  path: string,
  onValue: (snapshot: DataSnapshot) => void,
): () => void {
  const {realtimeDatabase} = getDatabaseService;
  return realtimeDatabase.onValue(realtimeDatabase.ref(path), onValue);
}

/** Reads a node of the realtime database once; null when there is none. Offline it waits. */
export function fetchFirebaseNode(path: string): Promise<unknown> {
  const {realtimeDatabase} = getDatabaseService;
  return new Promise((resolve, reject) => {
    realtimeDatabase.onValue(
      realtimeDatabase.ref(path),
      snapshot => resolve(snapshot.val()),
      reject,
      {onlyOnce: true},
    );
  });
}

/** Reads a document of the document database once; null when there is none. */
export async function fetchFirebaseDocument(path: string): Promise<DocumentData | null> {
  const {database} = getDatabaseService;
  const snapshot = await database.getDoc(database.doc(path));
  return snapshot.exists() ? snapshot.data() : null;
}
