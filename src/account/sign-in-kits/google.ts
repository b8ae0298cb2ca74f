import {once} from '@/lib/once';
import {settings} from '@/platform/settings';
import type {GoogleKit} from './types';

const kit = once(async () => {
  const {googleIosClientId, googleWebClientId} = settings;
  if (!googleWebClientId) throw new Error('This build has no keys for Google sign-in.');
  const {GoogleSignin} = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    iosClientId: googleIosClientId,
    webClientId: googleWebClientId,
    offlineAccess: true,
  });
  return GoogleSignin;
});

export const googleKit: GoogleKit = {
  async checkPlayServices() {
    await (await kit()).hasPlayServices();
  },
  async signIn() {
    const google = await kit();
    // Android would take the account of the last time without asking.
    await google.signOut();
    const answer = await google.signIn();
    return answer.type === 'success'
      ? {isSuccess: true, idToken: answer.data.idToken}
      : {isSuccess: false};
  },
};
