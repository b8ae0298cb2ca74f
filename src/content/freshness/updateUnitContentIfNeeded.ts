import {BugTracker} from '@/backend/errors/bugTracker';
import {isDeepEqual} from '@/lib/isDeepEqual';
import {padToTwoDigits} from '@/lib/unitIds';
import type {AppThunk} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectLanguageState} from '@/store/slices/auth';
import {offlineContentActions, offlineContentSelectors} from '@/store/slices/offlineContent';
import {fetchConcurrentFirebaseContents, type UnitLookups} from '../download/concurrentDownloads';
import {getDownloadContentPaths} from '../download/unitFiles';
import {type ContentHashRecord, getUnitContentHashes} from '../selectors/contentHashes';

/**
 * Compares the hashes of a unit's content with those of the storage. A stale unit leaves the list
 * of downloaded ones, so that its next use fetches it again. A failed comparison changes nothing.
 */
export const updateUnitContentIfNeeded =
  (
    unit: string,
    targetLanguage: string,
    nativeLanguage: string,
    storedHashes: ContentHashRecord,
    onStale?: () => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const lookups = await fetchConcurrentFirebaseContents(
        getDownloadContentPaths(targetLanguage, nativeLanguage, padToTwoDigits(unit), unit),
        selectHasWriting(getState()),
        offlineContentSelectors.selectIsCharacterSoundsDownloaded(getState()),
      );
      if (isDeepEqual(normalizeHashes(storedHashes), normalizeHashes(hashesOf(lookups)))) return;
      dispatch(offlineContentActions.removeDownloadedUnit(unit));
      dispatch(offlineContentActions.removeDownloadedReviewVocab(unit));
      onStale?.();
    } catch (error) {
      BugTracker.notify(error);
    }
  };

/** For the end of a lesson: the learner stays where they are, whatever the outcome. */
export const refreshUnitContentIfStaleWithoutRedirect =
  (unit: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    const hashes = getUnitContentHashes(unit, selectHasWriting(state))(state);
    await dispatch(updateUnitContentIfNeeded(unit, targetLanguage, nativeLanguage, hashes));
  };

const hashesOf = (lookups: UnitLookups): ContentHashRecord =>
  Object.fromEntries(
    lookups.map((lookup, index) => [index, (lookup?.hashKey ?? lookup?.hash)?.trim()]),
  );

/** A part without a hash counts like a part that is not there. */
const normalizeHashes = (hashes: ContentHashRecord): Record<string, string> =>
  Object.fromEntries(
    Object.entries(hashes).filter((entry): entry is [string, string] => Boolean(entry[1])),
  );
