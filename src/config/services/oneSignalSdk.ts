import {once} from '@/lib/once';
import type {PushService} from './pushService';

export function loadOneSignal(appId: string): PushService | undefined {
  // The library refuses every call before its start; an edition that may not use it never starts it.
  const started = once(() => {
    // Not imported above: the library reaches for its native part as soon as it is read.
    const {OneSignal} =
      require('react-native-onesignal') as typeof import('react-native-onesignal');
    OneSignal.initialize(appId);
    return OneSignal;
  });
  return {
    initialize: () => void started(),
    addTag: (key, value) => started().User.addTag(key, value),
    login: externalId => started().login(externalId),
    logout: () => started().logout(),
    setLanguage: languageCode => started().User.setLanguage(languageCode),
    register: async () => started().Notifications.requestPermission(false),
    getSubscriptionId: () => started().User.pushSubscription.getIdAsync(),
    async getUserState() {
      const [externalId, onesignalId] = await Promise.all([
        started().User.getExternalId(),
        started().User.getOnesignalId(),
      ]);
      return {externalId: externalId ?? undefined, onesignalId: onesignalId ?? undefined};
    },
    onUserChange(listener) {
      const onChange = (event: {current: {externalId?: string; onesignalId?: string}}) =>
        listener(event.current);
      started().User.addEventListener('change', onChange);
      return () => started().User.removeEventListener('change', onChange);
    },
    onMessageTap(listener) {
      const onClick = (event: {notification: {additionalData?: object}}) =>
        listener({...event.notification.additionalData});
      started().Notifications.addEventListener('click', onClick);
      return () => started().Notifications.removeEventListener('click', onClick);
    },
    removeMessages: () => started().Notifications.clearAll(),
  };
}
