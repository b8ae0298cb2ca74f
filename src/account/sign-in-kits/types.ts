import type {FacebookToken} from '@/backend/firebase/auth';

type GoogleAnswer = {isSuccess: boolean; idToken?: string | null};

export type GoogleKit = {
  /** Fails where the device lacks Google's services. */
  checkPlayServices(): Promise<void>;
  /** Without success the learner has cancelled. */
  signIn(): Promise<GoogleAnswer>;
};

export type FacebookKit = {
  logIn(permissions: string[]): Promise<{isCancelled?: boolean}>;
  /** What the last sign-in gave. */
  getToken(): Promise<FacebookToken | null>;
  getPhotoUrl(): Promise<string | null | undefined>;
};

type AppleAnswer = {
  identityToken: string | null;
  nonce: string;
  givenName?: string | null;
};

export type AppleKit = {
  isSupported(): Promise<boolean>;
  signIn(): Promise<AppleAnswer>;
};
