/*
 * Sends the onboarding answers to the backend and remembers for which learners that has worked.
 * The thunk gives up quietly when a condition is missing, so it can be dispatched freely. The
 * learner is marked only after the request succeeds, so a failed one can be tried again by a later
 * dispatch.
 */
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {UserIntent} from '@/backend/sdk/wire';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID} from '@/store/slices/auth';
import {
  markIntentSynced,
  selectChoices,
  selectIntentSyncedUids,
  type UserChoices,
} from '@/store/slices/storage';

/** What the learner told in onboarding, as the backend keeps it; null while an answer is missing. */
function buildUserIntent(choices: UserChoices): UserIntent | null {
  const {languageAspect, languageLevel, learningReason, studyTime} = choices;
  // Empty entries don't count as answers: a list holding nothing else makes the whole intent null.
  const skillFocus = languageAspect.filter(Boolean);
  return languageLevel && learningReason && studyTime && skillFocus.length > 0
    ? {dailyGoal: studyTime, declaredLevel: languageLevel, motivation: learningReason, skillFocus}
    : null;
}

/**
 * Shared by all dispatches. Without it, two close together could both pass the check of synced
 * learners before the first is marked.
 */
let isSyncing = false;

/** Sends it once for each learner. */
export const syncUserIntentIfNeeded = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isSyncing || !FeatureFlagService.getBoolean('learnerSignalsEnabled')) return;
  const state = getState();
  const uid = selectCurrentUserID(state);
  if (!uid || state.localSettings.isAppInChina || selectIntentSyncedUids(state).includes(uid)) {
    return;
  }
  const intent = buildUserIntent(selectChoices(state));
  if (!intent || !sdk) return;
  isSyncing = true;
  try {
    await sdk.profile.updateUserIntent(intent);
    // Marks the `uid` read before the request, even if the current user has changed meanwhile.
    dispatch(markIntentSynced(uid));
  } catch (error) {
    BugTracker.notify(error);
  } finally {
    // Runs after a failure too; a flag left at true would stop each later attempt until the app
    // restarts.
    isSyncing = false;
  }
};
