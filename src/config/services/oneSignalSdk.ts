import type {PushService} from './pushService';

export function loadOneSignal(): PushService | undefined {
  // Not imported above: the library reaches for its native part as soon as it is read.
  const {OneSignal} = require('react-native-onesignal') as typeof import('react-native-onesignal');
  const {User} = OneSignal;
  return {
    addTag: (key, value) => User.addTag(key, value),
    login: externalId => OneSignal.login(externalId),
    logout: () => OneSignal.logout(),
    setLanguage: languageCode => User.setLanguage(languageCode),
    getSubscriptionId: () => User.pushSubscription.getIdAsync(),
    async getUserState() {
      const [externalId, onesignalId] = await Promise.all([
        User.getExternalId(),
        User.getOnesignalId(),
      ]);
      return {externalId: externalId ?? undefined, onesignalId: onesignalId ?? undefined};
    },
    onUserChange(listener) {
      const onChange = (event: {current: {externalId?: string; onesignalId?: string}}) =>
        listener(event.current);
      User.addEventListener('change', onChange);
      return () => User.removeEventListener('change', onChange);
    },
  };
}
