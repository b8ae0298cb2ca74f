import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {stringifyUnknown} from '@/lib/stringifyUnknown';
import {readAfterWrites} from '@/progress/sync/readAfterWrites';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID, selectLanguageState, selectTargetLanguage} from '@/store/slices/auth';
import {termsToPracticeActions, type WeakVocabItem} from '@/store/slices/termsToPractice';
import {uiSelectors} from '@/store/slices/ui';
import {selectWeakVocabByUnit} from './weakVocab';

const WEAK_VOCAB_FETCH_LIMIT = 100;
const WEAK_VOCAB_BACKLOG_DAYS = 90;
const DAY_MS = 86_400_000;

const isEnabled = () => FeatureFlagService.get('termsToPracticeEnabled') === true;

const reportAs = (name: string, error: unknown) =>
  BugTracker.notify(
    error instanceof Error ? error : new Error(`${name} failed: ${stringifyUnknown(error)}`),
  );

/** Mistakes from before the feature came, or from long ago, don't count. */
export function getWeakVocabCutoff(since: string, now: number): string {
  const floor = now - WEAK_VOCAB_BACKLOG_DAYS * DAY_MS;
  const rollout = Date.parse(since);
  return new Date(Number.isFinite(rollout) ? Math.max(rollout, floor) : floor).toISOString();
}

/** Loads the words that the learner got wrong lately. */
export const fetchTermsToPracticeCount =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    if (!isEnabled() || !nativeLanguage || !targetLanguage || !sdk) return;
    if (uiSelectors.selectIsInternetReachable(state) !== true) return;
    const client = sdk;
    const uid = selectCurrentUserID(state);
    /** Another learner or course has a list of its own, which this answer must not replace. */
    const isStillWanted = () =>
      selectCurrentUserID(getState()) === uid &&
      selectTargetLanguage(getState()) === targetLanguage;
    dispatch(termsToPracticeActions.fetchStarted());
    try {
      const since = String(FeatureFlagService.get('termsToPracticeSince') ?? '');
      const query = {
        limit: WEAK_VOCAB_FETCH_LIMIT,
        nativeLanguage,
        since: getWeakVocabCutoff(since, Date.now()),
        sortBy: 'mistakeCount',
      };
      const answer = await readAfterWrites(
        client,
        () => client.progress.getWeakVocab<WeakVocabItem>(targetLanguage, query),
        'weakVocab',
      );
      if (!isStillWanted()) return;
      dispatch(termsToPracticeActions.fetchSucceeded({items: answer?.items ?? []}));
      updateUserProperties({terms_to_practice_unit_count: selectWeakVocabByUnit(getState()).size});
    } catch (error) {
      // The last known list is better than none.
      const {items} = getState().termsToPractice;
      if (isStillWanted()) {
        dispatch(
          items
            ? termsToPracticeActions.fetchSucceeded({items})
            : termsToPracticeActions.fetchFailed(),
        );
      }
      reportAs('fetchTermsToPracticeCount', error);
    }
  };

/** True when the words are off the list; offline the backend hears of it later. */
export const clearTermsToPractice =
  (wordIds: string[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const {targetLanguage} = selectLanguageState(getState());
    if (!wordIds.length || !isEnabled() || !targetLanguage || !sdk) return false;
    let hasReachedServer: boolean;
    try {
      hasReachedServer = await sdk.progress.clearWeakVocab(targetLanguage, wordIds);
    } catch (error) {
      reportAs('clearTermsToPractice', error);
      return false;
    }
    dispatch(termsToPracticeActions.cleared({wordIds}));
    if (hasReachedServer) await dispatch(fetchTermsToPracticeCount());
    return true;
  };
