import type {AppThunk} from '@/store/rootReducer';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {unitFiles} from '../download/unitFiles';
import {readPublishedHash} from '../files/fetchFirebaseContent';

/**
 * Asks the storage whether a unit's files have changed. A stale unit leaves the list of downloaded
 * ones, so that its next use fetches it again; without an answer it stays.
 */
export const updateUnitContentIfNeeded =
  (unit: string, onStale?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const changes = unitFiles(getState(), unit)
      .filter(({isNeeded}) => isNeeded !== false)
      .map(async ({path, storedHash}) => {
        const hash = await readPublishedHash(path);
        return Boolean(hash) && hash !== storedHash;
      });
    if (!(await Promise.all(changes)).includes(true)) return;
    dispatch(offlineContentActions.removeDownloadedUnit(unit));
    dispatch(offlineContentActions.removeDownloadedReviewVocab(unit));
    onStale?.();
  };

/** For the end of a lesson: the learner stays where they are, whatever the outcome. */
export const refreshUnitContentIfStaleWithoutRedirect = (unit: string) =>
  updateUnitContentIfNeeded(unit);
