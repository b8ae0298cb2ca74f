import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {padToTwoDigits} from '@/lib/unitIds';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {describeFailure} from '../files/downloadErrors';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {downloadStorageFile} from '../files/storageFiles';
import {UNIT_SOUNDS, unzipFile} from '../files/unzipFile';
import {soundsOfUnit} from './soundMap';
import {fetchUnitSounds} from './storeContent';
import {getDownloadContentPaths} from './unitFiles';
import {watchCourse} from './watchCourse';

const source = 'DownloadActions';

/** Fetches the sounds of a unit again, for example when one of its files has gone. */
export const fetchUnitSoundsOnly =
  (unit: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    if (!nativeLanguage || !targetLanguage) {
      leaveBreadcrumb(
        'fetchUnitSoundsOnly: SKIP: no languages',
        {
          source,
          targetLanguage: targetLanguage || 'none',
          nativeLanguage: nativeLanguage || 'none',
        },
        'process',
      );
      return;
    }
    const {unitSoundPath: path} = getDownloadContentPaths(
      targetLanguage,
      nativeLanguage,
      padToTwoDigits(unit),
      unit,
    );
    leaveBreadcrumb('fetchUnitSoundsOnly: START', {source, unit, path}, 'process');
    const isSameCourse = watchCourse(getState);
    try {
      const {url, hashKey, hash, fileSize} = await fetchFirebaseContent(path);
      if (!url) {
        leaveBreadcrumb('fetchUnitSoundsOnly: SKIP: no meta url', {source, unit}, 'process');
        return;
      }
      const archive = await downloadStorageFile(url, true);
      if (!isSameCourse()) return;
      const files = await unzipFile(archive, UNIT_SOUNDS);
      dispatch(
        fetchUnitSounds({
          content: soundsOfUnit(files, unit),
          hash: hashKey ?? hash ?? '',
          size: fileSize ?? 0,
          unit,
        }),
      );
    } catch (error) {
      const {errorMessage} = describeFailure(error);
      leaveBreadcrumb('fetchUnitSoundsOnly: FAILED', {source, unit, errorMessage}, 'error');
      throw error;
    }
  };

/** The same for callers outside the content: fails when the sounds can't be had. */
export const downloadUnitSoundsForUnit = fetchUnitSoundsOnly;
