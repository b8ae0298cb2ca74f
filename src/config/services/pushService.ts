import {sendToSink} from '@/backend/firebase/eventSink';
import {settings} from '@/platform/settings';
import {loadOneSignal} from './oneSignalSdk';

interface PushUserState {
  externalId?: string;
  onesignalId?: string;
}

/** What the app asks of the push-messaging service, apart from the messages themselves. */
export interface PushService {
  addTag(key: string, value: string): void;
  login(externalId: string): void;
  logout(): void;
  setLanguage(languageCode: string): void;
  getSubscriptionId(): Promise<string | null>;
  getUserState(): Promise<PushUserState>;
  /** Calls the listener whenever the service's user changes; returns the way to stop it. */
  onUserChange(listener: (state: PushUserState) => void): () => void;
}

/** Without an application id: knows its user at once and shows the rest in the local sink. */
function createLocalPushService(): PushService {
  let user: PushUserState = {};
  const listeners = new Set<(state: PushUserState) => void>();
  const send = (name: string, params?: Record<string, unknown>) =>
    void sendToSink({service: 'onesignal', name, params});
  const changeUser = (next: PushUserState) => {
    user = next;
    for (const listener of [...listeners]) listener(user);
  };
  return {
    addTag: (key, value) => send('tag', {[key]: value}),
    login(externalId) {
      send('login', {externalId});
      changeUser({externalId, onesignalId: `local-${externalId}`});
    },
    logout() {
      send('logout');
      changeUser({});
    },
    setLanguage: languageCode => send('language', {languageCode}),
    getSubscriptionId: async () => null,
    getUserState: async () => user,
    onUserChange(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

export const pushService: PushService =
  (settings.oneSignalAppId && loadOneSignal(settings.oneSignalAppId)) || createLocalPushService();
