import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {type UnrecordedResult, unrecordedResultKept} from '@/store/slices/offlineMode';
import {hasProgress, type RecordedResult, recordResult} from './recordResult';

/** Those that somebody records in this run of the app: each result has a screen for it. */
const takenCareOf = new WeakSet<UnrecordedResult>();

/** Keeps what the learner sees as earned, for the app may end before it is recorded. */
export const keepResult =
  (result: RecordedResult): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!hasProgress(state)) return;
    const uid = selectCurrentUserID(state);
    const kept = {uid, targetLanguage: selectTargetLanguage(state), result};
    takenCareOf.add(kept);
    dispatch(unrecordedResultKept(kept));
  };

/** Records what earlier runs of the app left behind. Outside China it needs the learner's database client. */
export const recordLeftResults = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const language = selectTargetLanguage(state);
  const left = state.offlineMode.unrecordedResults.filter(
    kept =>
      kept.uid === selectCurrentUserID(state) &&
      kept.targetLanguage === language &&
      !takenCareOf.has(kept),
  );
  for (const kept of left) takenCareOf.add(kept);
  for (const {result} of left) await dispatch(recordResult(result));
  // The backend may have had them already, and then has the right totals.
  if (left.length > 0) await dispatch(syncUserLanguageProgress(language, null));
};
