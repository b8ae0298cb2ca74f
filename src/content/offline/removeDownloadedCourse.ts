import {updateUserProperties} from '@/config/analytics/logEvent';
import {list} from '@/platform/storage/files';
import {resetCourseData} from '@/store/resetCourseData';
import type {AppThunk} from '@/store/rootReducer';
import {contentDataActions} from '@/store/slices/contentData';
import {resetUniqueCourse} from '@/store/slices/course';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {resetAllDownloadedUnits} from '@/store/slices/offlineMode';
import {isDialogueSoundsFolder} from '../dialogue-trainer/selectors';
import {getDocumentDir} from '../files/storageFiles';
import {clearUnitSoundsDirectory, removeDirectoryRecursive, UNIT_IMAGES} from '../files/unzipFile';

/** Takes all content of the course off the device; the sounds of the alphabet stay. */
export const removeDownloadedCourse = (): AppThunk<Promise<void>> => async dispatch => {
  await removeFiles();
  dispatch(resetCourseData(true));
  dispatch(contentDataActions.resetContentData());
  dispatch(offlineContentActions.setDownloadedUnits([]));
  dispatch(offlineContentActions.setDownloadedReviewVocab([]));
  dispatch(offlineContentActions.setIsCharacterSoundsDownloaded(false));
  dispatch(resetUniqueCourse());
  dispatch(resetAllDownloadedUnits());
  updateUserProperties({enable_offline_learning: false, target_language_downloaded: 'none'});
};

async function removeFiles(): Promise<void> {
  await clearUnitSoundsDirectory();
  const entries = await list(getDocumentDir()).catch(() => []);
  const folders = entries.filter(
    ({isDirectory, name}) => isDirectory && (name === UNIT_IMAGES || isDialogueSoundsFolder(name)),
  );
  await Promise.all(folders.map(({path}) => removeDirectoryRecursive(path)));
}
