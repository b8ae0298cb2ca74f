/*
 * Downloads the sound archive of one unit and dispatches the actions that result, leaving a
 * breadcrumb at the start and on failure. Without both languages it ends quietly before anything
 * is downloaded.
 */
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {describeFailure} from '../files/downloadErrors';
import {downloadFiles} from '../files/downloadFiles';
import {unitSoundsFile} from './unitFiles';
import {watchCourse} from './watchCourse';

const source = 'DownloadActions';

/** Fetches the sounds of a unit again, for example when one of its files has gone. */
export const fetchUnitSoundsOnly =
  (unit: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    if (!nativeLanguage || !targetLanguage) {
      const languages = {
        targetLanguage: targetLanguage || 'none',
        nativeLanguage: nativeLanguage || 'none',
      };
      leaveBreadcrumb('fetchUnitSoundsOnly: SKIP: no languages', {source, ...languages}, 'process');
      return;
    }
    const file = unitSoundsFile(getState(), unit);
    leaveBreadcrumb('fetchUnitSoundsOnly: START', {source, unit, path: file.path}, 'process');
    try {
      // The course is noted before the download, for the sounds of all courses share their ids and
      // those of a course left meanwhile must not be unpacked.
      const stored = await downloadFiles([file], {isWanted: watchCourse(getState)});
      for (const action of stored) dispatch(action);
    } catch (error) {
      const {errorMessage} = describeFailure(error);
      leaveBreadcrumb('fetchUnitSoundsOnly: FAILED', {source, unit, errorMessage}, 'error');
      // Unlike the fetches of text files, this one passes the failure on and shows no notice
      // itself, so the caller has to handle the rejection.
      throw error;
    }
  };
