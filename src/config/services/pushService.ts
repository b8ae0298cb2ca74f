import {sendToSink} from '@/backend/firebase/eventSink';
import {settings} from '@/platform/settings';
import {loadOneSignal} from './oneSignalSdk';

interface PushUserState {
  externalId?: string;
  onesignalId?: string;
}

/** What the app asks of the push-messaging service. Subscribing returns the way to stop. */
export interface PushService {
  /** Starts receiving messages; fails when the device can't. */
  initialize(): void;
  addTag(key: string, value: string): void;
  login(externalId: string): void;
  logout(): void;
  setLanguage(languageCode: string): void;
  /** Has messages come from now on, where the learner has allowed notifications; else the system would ask. */
  register(): Promise<unknown>;
  getSubscriptionId(): Promise<string | null>;
  getUserState(): Promise<PushUserState>;
  onUserChange(listener: (state: PushUserState) => void): () => void;
  /** A tap on a message; the listener gets what was sent along with it. */
  onMessageTap(listener: (data: Readonly<Record<string, unknown>>) => void): () => void;
  /** Takes its messages out of the system's list for good. */
  removeMessages(): void;
}

/** Without an application id: gets no messages, and shows in the local sink what it is told. */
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
    initialize: () => send('initialize'),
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
    register: async () => {},
    getSubscriptionId: async () => null,
    getUserState: async () => user,
    onUserChange(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    onMessageTap: () => () => {},
    removeMessages: () => {},
  };
}

export const pushService: PushService =
  (settings.oneSignalAppId && loadOneSignal(settings.oneSignalAppId)) || createLocalPushService();
