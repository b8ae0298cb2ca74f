import {BugTracker} from '@/backend/errors/bugTracker';
import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectUnrecordedResults} from '@/store/selectors/downloads';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {type UnrecordedResult, unrecordedResultKept} from '@/store/slices/offlineMode';
import {hasProgress, type RecordedResult, recordResult} from './recordResult';

/** Those that somebody records in this run of the app: each result has a screen for it. */
const takenCareOf = new WeakSet<UnrecordedResult>();
const recordings = new Map<string, Promise<string[]>>();
/** Each adds to the totals of the one before. */
let latest: Promise<unknown> = Promise.resolve();

/** Keeps what the learner sees as earned, for the app may end before it is recorded. */
export const keepResult =
  (result: RecordedResult): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    // A result that is drawn once more has been recorded.
    if (!hasProgress(state) || recordings.has(result.attemptId)) return;
    const uid = selectCurrentUserID(state);
    const kept = {uid, targetLanguage: selectTargetLanguage(state), result};
    takenCareOf.add(kept);
    dispatch(unrecordedResultKept(kept));
  };

const findKept = (state: RootState, attemptId?: string) =>
  state.offlineMode.unrecordedResults.find(({result}) => result.attemptId === attemptId);

/** When the attempt first ended: the pass over its mistakes changes neither its day nor its week. */
export const selectFirstEnd = (state: RootState, attemptId?: string): number | undefined =>
  findKept(state, attemptId)?.result.finishedAtUtc;

/** A result is recorded by its screen, or by what closes the screen. The second waits for the first. */
export const recordOnce =
  (result: RecordedResult, onWordsCleared?: () => void): AppThunk<Promise<string[]>> =>
  (dispatch, getState) => {
    const {attemptId} = result;
    const known = recordings.get(attemptId);
    if (known) return known;
    const record = async () => {
      const kept = findKept(getState(), attemptId);
      const isLearnerGone = !!kept && kept.uid !== selectCurrentUserID(getState());
      return isLearnerGone ? [] : dispatch(recordResult(result, onWordsCleared));
    };
    const countLaterIfLeft = () => {
      const left = findKept(getState(), attemptId);
      if (!left) return;
      // Its learner was signed out before they had it, and gets it on their return.
      takenCareOf.delete(left);
      recordings.delete(attemptId);
    };
    const recording = latest.then(record, record).finally(countLaterIfLeft);
    latest = recording;
    recordings.set(attemptId, recording);
    return recording;
  };

/** For who leaves an activity that went on after its result: what that showed as earned counts. */
export const recordKept =
  (attemptId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const kept = findKept(getState(), attemptId);
    // A failure has been reported.
    if (kept) await dispatch(recordOnce(kept.result)).catch(() => {});
  };

/** Before another course opens: what was learned in this one counts here. */
export const recordOpenResults = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const results = selectUnrecordedResults(getState()).map(({result}) =>
    dispatch(recordOnce(result)),
  );
  // Failures have been reported.
  await Promise.allSettled(results);
};

/** Records what earlier runs of the app left behind. Outside China it needs the learner's database client. */
export const recordLeftResults = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const language = selectTargetLanguage(getState());
  const left = selectUnrecordedResults(getState()).filter(kept => !takenCareOf.has(kept));
  for (const kept of left) takenCareOf.add(kept);
  // One that fails holds up none of the others.
  for (const {result} of left) await dispatch(recordOnce(result)).catch(BugTracker.notify);
  // The backend may have had them already, and then has the right totals.
  if (left.length > 0) await dispatch(syncUserLanguageProgress(language, null));
};
