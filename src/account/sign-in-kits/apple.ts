import {CryptoDigestAlgorithm, digestStringAsync, randomUUID} from 'expo-crypto';
import type {AppleKit} from './types';

const load = () => import('expo-apple-authentication');

export const appleKit: AppleKit = {
  isSupported: async () => (await load()).isAvailableAsync(),
  async signIn() {
    const {AppleAuthenticationScope, signInAsync} = await load();
    // Apple signs the nonce's digest into the token, so that nobody can use it a second time.
    const nonce = randomUUID();
    try {
      const {identityToken, fullName} = await signInAsync({
        requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
        nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
      });
      return {identityToken, nonce, givenName: fullName?.givenName};
    } catch (error) {
      const {code} = error as {code?: string};
      // The system's own code for it, by which the app knows a cancelled sign-in.
      throw code === 'ERR_REQUEST_CANCELED' ? Object.assign(error as Error, {code: '1001'}) : error;
    }
  },
};
