import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {SilenceError} from '@/lib/failWhenSilent';
import type {AppDispatch, AppThunk} from '@/store/rootReducer';
import {selectLanguageState, selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiActions} from '@/store/slices/ui';
import {describeFailure} from '../files/downloadErrors';
import {
  downloadConcurrentStorageFiles,
  fetchConcurrentFirebaseContents,
  findInStorage,
  type OnProgress,
} from '../files/downloadFiles';
import {reportDownloadError, showDownloadError} from '../files/reportDownloadError';
import {fetchSiteNotes} from '../site/fetchNotes';
import {countSteps} from './countSteps';
import {unitFiles} from './unitFiles';
import {watchCourse} from './watchCourse';

const BATCH_ATTEMPTS = 2;
const LOOKUP_ATTEMPTS = 2;

const source = 'DownloadActions';

/**
 * Downloads a unit of the normal course. It never fails: success shows in the list of downloaded
 * units, failure in the error of the UI state, unless nobody follows the progress.
 */
export const fetchUnitContent =
  (unit: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    const languages = {
      targetLanguage: targetLanguage || 'null',
      nativeLanguage: nativeLanguage || 'null',
    };
    leaveBreadcrumb(
      'Download: fetchUnitContent: starting',
      {source, unit, ...languages},
      'process',
    );
    dispatch(uiActions.downloadStart());
    const downloadSucceeded = await dispatch(processUnitContent(unit, onProgress));
    leaveBreadcrumb(
      'Download: fetchUnitContent: processUnitContent completed',
      {source, unit, downloadSucceeded},
      'state',
    );
    dispatch(fetchSiteNotes(unit, false));
    if (downloadSucceeded) {
      dispatch(offlineContentActions.addDownloadedUnit(unit));
      return;
    }
    dispatch(uiActions.downloadFailed());
    leaveBreadcrumb(
      'Download: fetchUnitContent: skipping shapedDownloadedUnits (download failed)',
      {source, unit},
      'state',
    );
  };

/** Downloads and stores all files of a unit, or none. Tells whether it did. */
export const processUnitContent =
  (unit: string, onProgress: OnProgress | undefined): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    leaveBreadcrumb('Download: processUnitContent: starting', {source, unit}, 'process');
    const isWanted = watchCourse(getState);
    const files = unitFiles(getState(), unit);
    const isCourseKnown = !!selectLanguageCourses(getState())?.[selectTargetLanguage(getState())];

    async function downloadBatch(attempt: number) {
      const onStep = countSteps(files, onProgress);
      const find = findInStorage(LOOKUP_ATTEMPTS);
      const found = await fetchConcurrentFirebaseContents(files, {find, onStep});
      leaveBreadcrumb(
        'Download: processUnitContent: Firebase metadata fetched',
        {source, unit, attempt, downloadContentsCount: found.length},
        'process',
      );
      const stored = await downloadConcurrentStorageFiles(files, found, {isWanted, onStep});
      leaveBreadcrumb(
        'Download: processUnitContent: storage files downloaded and unzipped',
        {source, unit, attempt, processedCount: stored.length},
        'process',
      );
      return stored;
    }

    for (let attempt = 1; ; attempt++) {
      try {
        const stored = await downloadBatch(attempt);
        if (!isWanted()) return false;
        dispatch(updateBatchUnitContent(stored, isCourseKnown));
        leaveBreadcrumb(
          'Download: processUnitContent: unit content stored',
          {source, unit},
          'state',
        );
        return true;
      } catch (failure) {
        // Who has waited for an answer in vain decides about another try.
        const willRetry = attempt < BATCH_ATTEMPTS && !(failure instanceof SilenceError);
        const {errorMessage, errorName} = describeFailure(failure);
        leaveBreadcrumb(
          'Download: processUnitContent: batch attempt failed',
          {source, unit, attempt, willRetry, errorMessage},
          'error',
        );
        if (willRetry) continue;
        leaveBreadcrumb(
          'Download: processUnitContent: failed',
          {source, unit, errorMessage, errorName},
          'error',
        );
        const error = reportDownloadError(failure);
        // Whoever waits for one unit must not read that another one has failed in the background.
        if (onProgress) dispatch(showDownloadError(error));
        return false;
      }
    }
  };

/** Puts the files of one download into the store. */
export const updateBatchUnitContent =
  (stored: readonly Parameters<AppDispatch>[0][], isCourseKnown: boolean): AppThunk =>
  dispatch => {
    for (const action of stored) dispatch(action);
    // A language without writing has no sounds of characters that could be missing. As long as its
    // course is not known, nobody can tell, and the sounds would never come.
    if (isCourseKnown) dispatch(offlineContentActions.setIsCharacterSoundsDownloaded(true));
    dispatch(uiActions.downloadComplete());
  };
