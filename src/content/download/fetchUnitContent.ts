import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {SilenceError} from '@/lib/failWhenSilent';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiActions} from '@/store/slices/ui';
import {describeFailure} from '../files/downloadErrors';
import {downloadFiles, findInStorage, type OnProgress} from '../files/downloadFiles';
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
    dispatch(
      downloadSucceeded
        ? offlineContentActions.addDownloadedUnit(unit)
        : uiActions.downloadFailed(),
    );
  };

/** Downloads and stores all files of a unit, or none. Tells whether it did. */
const processUnitContent =
  (unit: string, onProgress: OnProgress | undefined): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isWanted = watchCourse(getState);
    const files = unitFiles(getState(), unit);
    for (let attempt = 1; ; attempt++) {
      try {
        const stored = await downloadFiles(files, {
          find: findInStorage(LOOKUP_ATTEMPTS),
          isWanted,
          onStep: countSteps(files, onProgress),
        });
        if (!isWanted()) return false;
        for (const action of stored) dispatch(action);
        dispatch(uiActions.downloadComplete());
        return true;
      } catch (failure) {
        // Who has waited for an answer in vain decides about another try.
        const willRetry = attempt < BATCH_ATTEMPTS && !(failure instanceof SilenceError);
        leaveBreadcrumb(
          'Download: processUnitContent: batch attempt failed',
          {source, unit, attempt, willRetry, ...describeFailure(failure)},
          'error',
        );
        if (willRetry) continue;
        const error = reportDownloadError(failure);
        if (onProgress) dispatch(showDownloadError(error));
        return false;
      }
    }
  };
