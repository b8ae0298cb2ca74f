import {getFirebaseImageScale} from '@/platform/media/imageScale';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguage} from '@/store/slices/auth';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {unitFiles} from '../download/unitFiles';
import {watchCourse} from '../download/watchCourse';
import {type ContentFile, downloadFiles, type OnProgress} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {UNIT_IMAGES} from '../files/unzipFile';
import {findOnServer, offeredLanguage} from './contentServer';

/** Only this server has the pictures of units. */
const unitImages = (unit: string): ContentFile<null> => ({
  path: `images/unit${unit}@${getFirebaseImageScale()}x.zip`,
  folder: UNIT_IMAGES,
  keep: () => null,
});

/**
 * Downloads a unit from the content server for China. It never fails: success shows in the list of
 * downloaded units, failure in the error of the UI state.
 */
export const fetchChinaUnitContent =
  (unit: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = watchCourse(getState);
    const native = selectNativeLanguage(getState());
    let translation: string;
    try {
      translation = await offeredLanguage(native, `vantu/content/courses/${native}`);
    } catch (error) {
      dispatch(failDownload(error));
      return;
    }

    const files = [...unitFiles(getState(), unit, translation), unitImages(unit)];
    let settled = 0;
    let isComplete = true;
    await Promise.all(
      files.map(async file => {
        try {
          const stored = await downloadFiles([file], {find: findOnServer, isWanted});
          for (const action of stored) if (action) dispatch(action);
        } catch (error) {
          isComplete = false;
          dispatch(failDownload(error));
        }
        settled++;
        onProgress?.(Math.round((settled / files.length) * 100));
      }),
    );
    if (isComplete && isWanted()) dispatch(offlineContentActions.addDownloadedUnit(unit));
  };
