import {mkdtempSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {deleteApp, initializeApp, setLogLevel} from 'firebase/app';
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  getAuth,
  signInWithEmailAndPassword,
  signOut,
} from 'firebase/auth';
import {VantuDatabaseSDK} from '@/backend/sdk/client';
import {PROJECT_ID} from './accounts/tokens';
import type {RunningCloud} from './cloud';

export function temporaryFolder(): string {
  return mkdtempSync(join(tmpdir(), 'vantu-cloud-'));
}

let devices = 0;

// Tests ask for refusals, and the clients would report each.
setLogLevel('silent');
jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'warn').mockImplementation();

/** A device with the client libraries that the app uses, too. */
export function createDevice(cloud: RunningCloud) {
  const url = cloud.url.replace('localhost', '127.0.0.1');
  const port = Number(new URL(url).port);
  devices += 1;
  const app = initializeApp(
    {
      apiKey: 'local',
      projectId: PROJECT_ID,
      storageBucket: PROJECT_ID,
      databaseURL: `${url}?ns=${PROJECT_ID}`,
    },
    `device ${devices}`,
  );
  const auth = getAuth(app);
  connectAuthEmulator(auth, url, {disableWarnings: true});
  const services = new VantuDatabaseSDK({
    environment: 'test',
    customEndpoint: `${url}/{{service-name}}`,
    getAuthToken: () => auth.currentUser?.getIdToken() ?? Promise.resolve(''),
  });

  return {
    app,
    auth,
    services,
    url,
    port,
    signUp: async (email: string) =>
      (await createUserWithEmailAndPassword(auth, email, 'secret1')).user,
    signIn: (email: string) => signInWithEmailAndPassword(auth, email, 'secret1'),
    close: async () => {
      services.websocket.disconnect();
      await signOut(auth); // or it would wait to renew the sign-in
      await deleteApp(app);
    },
  };
}

export type Device = ReturnType<typeof createDevice>;
