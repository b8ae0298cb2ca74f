import {once} from '@/lib/once';
import {settings} from '@/platform/settings';
import type {FacebookKit} from './types';

const kit = once(async () => {
  if (!settings.facebookAppId) throw new Error('This build has no keys for Facebook sign-in.');
  const facebook = await import('react-native-fbsdk-next');
  facebook.Settings.initializeSDK();
  return facebook;
});

export const facebookKit: FacebookKit = {
  logIn: async permissions => (await kit()).LoginManager.logInWithPermissions(permissions),
  getAccessToken: async () =>
    (await (await kit()).AccessToken.getCurrentAccessToken())?.accessToken,
  getPhotoUrl: async () => (await (await kit()).Profile.getCurrentProfile())?.imageURL,
};
