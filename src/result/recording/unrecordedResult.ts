import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserData, selectLanguageState} from '@/store/slices/auth';
import {type UnrecordedResult, updateUnrecordedResult} from '@/store/slices/offlineMode';
import {isSignedIn, type RecordedResult, recordResult} from './recordResult';

/** The one that is being taken care of: each result has a screen that records it. */
let takenCareOf: UnrecordedResult | null = null;

/** Keeps what the learner sees as earned, for the app may end before it is recorded. */
export const keepResult =
  (result: RecordedResult): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!isSignedIn(state)) return;
    const {uid} = selectCurrentUserData(state);
    const {targetLanguage} = selectLanguageState(state);
    takenCareOf = {uid, targetLanguage, result};
    dispatch(updateUnrecordedResult(takenCareOf));
  };

/** Records what an earlier run of the app left behind. Needs the learner's database client. */
export const recordLeftResult = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const left = state.offlineMode.unrecordedResult;
  if (!left || left === takenCareOf) return;
  const {uid} = selectCurrentUserData(state);
  if (left.uid !== uid || left.targetLanguage !== selectLanguageState(state).targetLanguage) return;
  takenCareOf = left;
  await dispatch(recordResult(left.result));
};
