import {createNonce} from './nonce';
import type {AppleKit} from './types';

const load = () => import('expo-apple-authentication');

export const appleKit: AppleKit = {
  isSupported: async () => (await load()).isAvailableAsync(),
  async signIn() {
    const {AppleAuthenticationScope, signInAsync} = await load();
    const {nonce, digest} = await createNonce();
    try {
      const {identityToken, fullName} = await signInAsync({
        requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
        nonce: digest,
      });
      return {identityToken, nonce, givenName: fullName?.givenName};
    } catch (error) {
      const {code} = error as {code?: string};
      // The system's own code for it, by which the app knows a cancelled sign-in.
      throw code === 'ERR_REQUEST_CANCELED' ? Object.assign(error as Error, {code: '1001'}) : error;
    }
  },
};
