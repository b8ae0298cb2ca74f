import type {AppleKit} from './types';

/** The button shows on iOS only. */
export const appleKit: AppleKit = {
  isSupported: async () => false,
  async signIn() {
    throw new Error('Apple sign-in is not available here.');
  },
};
