import type {User} from 'firebase/auth';
import {getDatabaseService} from './facade';

type ProfileFields = {displayName?: string; photoURL?: string};

export type CurrentUser = User & {updateProfile(fields: ProfileFields): Promise<void>};

/** Who is signed in to Firebase, also before the store knows of it. */
export function authCurrentUser(): CurrentUser | null {
  const {auth} = getDatabaseService;
  const user = auth.get().currentUser;
  if (!user) return null;
  // Phones have this method on the user, the browser's library has it beside.
  return Object.assign(user, {
    updateProfile: (fields: ProfileFields) => auth.updateProfile(user, fields),
  });
}

export function getAuthUserID(): string | undefined {
  return authCurrentUser()?.uid;
}

export async function updateProfile(fields: ProfileFields): Promise<void> {
  await authCurrentUser()?.updateProfile(fields);
}
