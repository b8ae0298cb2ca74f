import dayjs from 'dayjs';
import type {User} from 'firebase/auth';
import {type CurrentUser, DEFAULT_AUTH_CURRENT_USER} from '@/store/slices/auth';

/** Whoever signs in on the day on which the account was made is new, for all of that day. */
export function isNewAccount({creationTime, lastSignInTime}: Partial<User['metadata']> = {}) {
  return dayjs(creationTime || undefined).isSame(dayjs(lastSignInTime || undefined), 'day');
}

/** What the store keeps of a signed-in user: plain values, no tokens. */
export function toCurrentUser(user: User): CurrentUser {
  const {uid, displayName, email, photoURL, isAnonymous, metadata, providerData} = user;
  return {
    uid,
    displayName: displayName ?? DEFAULT_AUTH_CURRENT_USER.displayName,
    email: email ?? '',
    photoURL: photoURL ?? '',
    isAnonymous: isAnonymous ?? false,
    isNewUser: isNewAccount(metadata),
    metadata: {
      creationTime: metadata?.creationTime ?? '',
      lastSignInTime: metadata?.lastSignInTime ?? '',
    },
    providerData: (providerData ?? []).map(provider => ({...provider})),
  };
}
