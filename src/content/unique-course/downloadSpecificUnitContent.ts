import type {AppDispatch, AppThunk} from '@/store/rootReducer';
import {shapeDownloadedCourse} from '@/store/slices/course';
import {uiActions} from '@/store/slices/ui';
import {countSteps} from '../download/countSteps';
import {watchCourse} from '../download/watchCourse';
import {downloadFiles, type OnProgress} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {fetchSiteNotes} from '../site/fetchNotes';
import {courseFiles} from './courseFiles';

/**
 * Downloads a unit of the unique course. It never fails: success shows in the list of downloaded
 * units, failure in the error of the UI state, unless nobody follows the progress.
 */
export const downloadSpecificUnitContent =
  (unit: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(uiActions.courseDownloadStart());
    const isWanted = watchCourse(getState);
    const files = courseFiles(getState(), unit);
    try {
      const onStep = countSteps(files, onProgress);
      const stored = await downloadFiles(files, {isWanted, onStep});
      if (!isWanted()) {
        dispatch(uiActions.courseDownloadFailed());
        return;
      }
      dispatch(doBulkUpdateUnitContent(stored));
    } catch (error) {
      dispatch(uiActions.courseDownloadFailed());
      dispatch(failDownload(error, !!onProgress));
      return;
    }
    dispatch(fetchSiteNotes(unit, true));
  };

/**
 * Puts the files of one download into the store. All of them have come by now: with some of a new
 * version and some of the old, words would lack their translations.
 */
export const doBulkUpdateUnitContent =
  (stored: readonly Parameters<AppDispatch>[0][]): AppThunk =>
  dispatch => {
    for (const action of stored) dispatch(action);
    dispatch(uiActions.courseDownloadComplete());
    dispatch(shapeDownloadedCourse());
  };
