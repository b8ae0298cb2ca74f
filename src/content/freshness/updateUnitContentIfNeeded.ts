import {BugTracker} from '@/backend/errors/bugTracker';
import {isDeepEqual} from '@/lib/isDeepEqual';
import type {AppThunk} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {unitFiles} from '../download/unitFiles';
import {fetchConcurrentFirebaseContents} from '../files/downloadFiles';
import {getUnitContentHashes} from '../selectors/contentHashes';

/**
 * Asks the storage whether a unit's files have changed. A stale unit leaves the list of downloaded
 * ones, so that its next use fetches it again. Unless all files are found it stays: that download
 * would fail, and the unit works without the internet.
 */
export const updateUnitContentIfNeeded =
  (unit: string, onStale?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const stored = getUnitContentHashes(unit, selectHasWriting(state))(state);
    try {
      const files = await fetchConcurrentFirebaseContents(unitFiles(state, unit));
      const published = Object.fromEntries(files.map((file, index) => [index, file?.hash]));
      if (isDeepEqual(withoutEmpty(stored), withoutEmpty(published))) return;
    } catch (error) {
      BugTracker.notify(error);
      return;
    }
    dispatch(offlineContentActions.removeDownloadedUnit(unit));
    dispatch(offlineContentActions.removeDownloadedReviewVocab(unit));
    onStale?.();
  };

/** A file without a hash counts like one that is not there. */
const withoutEmpty = (hashes: Record<string, string | null | undefined>) =>
  Object.fromEntries(Object.entries(hashes).filter(([, hash]) => hash));

/** For the end of a lesson: the learner stays where they are, whatever the outcome. */
export const refreshUnitContentIfStaleWithoutRedirect = (unit: string) =>
  updateUnitContentIfNeeded(unit);
