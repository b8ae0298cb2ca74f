import {getTrackingStatus} from '@/config/attribution/trackingPermission';
import {isTrackingAllowed} from '@/config/attribution/trackingStatus';
import {once} from '@/lib/once';
import {settings} from '@/platform/settings';
import {createNonce} from './nonce';
import type {FacebookKit} from './types';

const kit = once(async () => {
  if (!settings.facebookAppId) throw new Error('This build has no keys for Facebook sign-in.');
  const facebook = await import('react-native-fbsdk-next');
  facebook.Settings.initializeSDK();
  return facebook;
});

/** Of the limited sign-in that was asked for last. */
let rawNonce: string | undefined;

export const facebookKit: FacebookKit = {
  async logIn(permissions) {
    const {LoginManager} = await kit();
    // Android refuses anybody but the one who signed in last.
    LoginManager.logOut();
    rawNonce = undefined;
    if (isTrackingAllowed(await getTrackingStatus())) {
      return LoginManager.logInWithPermissions(permissions);
    }
    // Without consent to tracking Facebook gives no access token.
    const {nonce, digest} = await createNonce();
    rawNonce = nonce;
    return LoginManager.logInWithPermissions(permissions, 'limited', digest);
  },
  async getToken() {
    const {AccessToken, AuthenticationToken} = await kit();
    if (rawNonce) {
      const token = await AuthenticationToken.getAuthenticationTokenIOS();
      return token && {idToken: token.authenticationToken, rawNonce};
    }
    const token = await AccessToken.getCurrentAccessToken();
    return token && {accessToken: token.accessToken};
  },
  getPhotoUrl: async () => (await (await kit()).Profile.getCurrentProfile())?.imageURL,
};
