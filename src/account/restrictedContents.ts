import type {UnknownAction} from '@reduxjs/toolkit';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import {fetchFirebaseNode} from '@/backend/firebase/nodes';
import type {AppThunk} from '@/store/rootReducer';
import {setRestrictedChatbotUnits as chatbotUnitsRestricted} from '@/store/slices/chatbot';
import {offlineContentActions} from '@/store/slices/offlineContent';

type ListName = 'noAccessUnits' | 'noAccessChatbotsUnits';

/** The id of the organisation that the learner belongs to, if any. */
export async function getUserInOrganizationRestrictionList(uid: string): Promise<string | null> {
  const id = await fetchFirebaseNode(`organizations/users/${uid}`);
  return id ? String(id) : null;
}

/** What that organisation withholds from its learners; null: nothing. Fails when it can't be read. */
export async function getRestrictedContentOfOrganization(
  uid: string,
  list: ListName,
): Promise<unknown[] | null> {
  const organization = await getUserInOrganizationRestrictionList(uid);
  if (!organization) return null;
  const units = await fetchFirebaseNode(`organizations/details/${organization}/${list}`);
  // The database gives a list with gaps as a record.
  return units && typeof units === 'object' ? Object.values(units) : null;
}

const storeList =
  (list: ListName, stored: (units: unknown[] | null) => UnknownAction) =>
  (uid: string): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const units = await getRestrictedContentOfOrganization(uid, list);
      // Without a connection the answer may come when somebody else is signed in.
      if (getAuthUserID() === uid) dispatch(stored(units));
    } catch (error) {
      // The stored list stays, or a bad connection would open what is withheld.
      BugTracker.notify(error);
    }
  };

export const setRestrictedUnits = storeList(
  'noAccessUnits',
  offlineContentActions.setRestrictedUnits,
);
export const setRestrictedChatbotUnits = storeList('noAccessChatbotsUnits', chatbotUnitsRestricted);

/** Learns which units and dialogues the learner's organisation withholds. */
export const setRestrictedContents =
  (uid: string): AppThunk<Promise<void>> =>
  async dispatch => {
    await dispatch(setRestrictedUnits(uid));
    await dispatch(setRestrictedChatbotUnits(uid));
  };
