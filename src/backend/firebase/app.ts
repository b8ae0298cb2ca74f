import {type FirebaseOptions, getApp, getApps, initializeApp} from 'firebase/app';
import {once} from '@/lib/once';
import {localCloudOrigin} from '@/platform/localCloud';
import {settings} from '@/platform/settings';

/** Names that the local cloud accepts; it asks for no keys. */
const LOCAL_PROJECT = 'vantu-local';

type LocalCloud = {url: string; host: string; port: number};

/** Where to find the stand-in for Firebase; nothing when the build names a real project. */
export const firebaseLocalCloud = once((): LocalCloud | undefined => {
  if (settings.firebase) return;
  const {origin, hostname, port} = new URL(localCloudOrigin());
  return {url: origin, host: hostname, port: Number(port || 80)};
});

export const firebaseApp = once(() => (getApps().length > 0 ? getApp() : initializeApp(options())));

function options(): FirebaseOptions {
  return (
    settings.firebase ?? {
      apiKey: 'local',
      appId: '1:1:web:1',
      projectId: LOCAL_PROJECT,
      storageBucket: LOCAL_PROJECT,
      databaseURL: `${firebaseLocalCloud()?.url}?ns=${LOCAL_PROJECT}`,
    }
  );
}
