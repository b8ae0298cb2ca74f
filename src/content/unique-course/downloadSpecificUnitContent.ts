import {runTasks} from '@/lib/runTasks';
import {padToTwoDigits} from '@/lib/unitIds';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {
  getNativeUnitDialogues,
  getNativeUnitSentences,
  getNativeUnitWords,
  getTargetUnitDialogues,
  getTargetUnitSentences,
  getTargetUnitWords,
  getUnitImages,
  getUnitSounds,
  shapeDownloadedCourse,
} from '@/store/slices/course';
import {uiActions} from '@/store/slices/ui';
import {
  countSteps,
  fetchSiteNotes,
  type OnProgress,
  refreshSavedWords,
} from '../download/fetchUnitContent';
import {assetNameOf} from '../download/soundMap';
import {watchCourse} from '../download/watchCourse';
import {fetchFirebaseContent, type StorageContentMeta} from '../files/fetchFirebaseContent';
import {failDownload} from '../files/reportDownloadError';
import {downloadStorageFile, readAndCleanupCacheFile} from '../files/storageFiles';
import {UNIT_IMAGES, UNIT_SOUNDS, type UnzippedFile, unzipFile} from '../files/unzipFile';
import {
  COURSE_INDEXES,
  getDownloadUniqueCourseContentPaths,
  type UniqueCoursePaths,
} from './courseFiles';

const TASKS_AT_ONCE = 8;
const STEPS_OF_FILE = 3;

const FOLDERS: Record<number, string | undefined> = {
  [COURSE_INDEXES.IMAGE]: UNIT_IMAGES,
  [COURSE_INDEXES.UNIT_SOUNDS]: UNIT_SOUNDS,
};

/** By position in `COURSE_INDEXES`. */
const WRITERS = [
  getUnitImages,
  getNativeUnitDialogues,
  getNativeUnitSentences,
  getNativeUnitWords,
  getTargetUnitDialogues,
  getTargetUnitSentences,
  getTargetUnitWords,
  getUnitSounds,
];

type CourseLookups = (StorageContentMeta | undefined)[];
type CourseFile = string | UnzippedFile[] | undefined;

/**
 * Downloads a unit of the unique course. It never fails: success shows in the list of downloaded
 * units, failure in the error of the UI state.
 */
export const downloadSpecificUnitContent =
  (unit: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(uiActions.courseDownloadStart());
    try {
      const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
      const isSameCourse = watchCourse(getState);
      const paths = getDownloadUniqueCourseContentPaths(nativeLanguage, targetLanguage, unit);
      const onStep = countSteps(Object.keys(paths).length * STEPS_OF_FILE, onProgress);
      const {signal} = new AbortController();
      const lookups = await fetchFirebaseContentAsync(paths, signal, onStep);
      const files = await downloadStorageFilesAsync(lookups, signal, onStep);
      if (!isSameCourse()) {
        dispatch(uiActions.courseDownloadFailed());
        return;
      }
      dispatch(doBulkUpdateUnitContent(unit, files, lookups));
    } catch (error) {
      dispatch(uiActions.courseDownloadFailed());
      dispatch(failDownload(error));
      return;
    }
    dispatch(fetchSiteNotes(unit, true));
    void dispatch(refreshSavedWords(unit, true));
  };

export const fetchFirebaseContentAsync = (
  paths: UniqueCoursePaths,
  signal: AbortSignal,
  onStep: () => void,
): Promise<StorageContentMeta[]> =>
  runTasks(
    Object.values(paths).map(path => {
      onStep();
      return () => fetchFirebaseContent(path);
    }),
    TASKS_AT_ONCE,
    signal,
  );

export async function downloadStorageFilesAsync(
  lookups: CourseLookups,
  signal: AbortSignal,
  onStep: () => void,
): Promise<CourseFile[]> {
  const downloads = lookups.map((lookup, index) => {
    onStep();
    return () => lookup && downloadStorageFile(lookup.url, index in FOLDERS);
  });
  const paths = await runTasks(downloads, TASKS_AT_ONCE, signal);

  const readers = paths.map((path, index) => {
    if (!path) return () => undefined;
    onStep();
    const folder = FOLDERS[index];
    return () => (folder ? unzipFile(path, folder) : readAndCleanupCacheFile(path));
  });
  return runTasks<CourseFile>(readers, TASKS_AT_ONCE, signal);
}

/** Stores the files of one download; the unit counts as downloaded when none is missing. */
export const doBulkUpdateUnitContent =
  (unit: string, files: readonly CourseFile[], lookups: CourseLookups): AppThunk =>
  dispatch => {
    for (const [index, lookup] of lookups.entries()) {
      const store = WRITERS[index];
      if (!lookup || !store) continue;
      dispatch(
        store({
          content: constructDownloadedContent(unit, files[index]),
          hash: lookup.hashKey ?? '',
          size: lookup.fileSize ?? null,
          unit: index === COURSE_INDEXES.UNIT_SOUNDS ? unit : padToTwoDigits(unit),
        }),
      );
    }
    dispatch(uiActions.courseDownloadComplete());
    dispatch(shapeDownloadedCourse());
  };

/** Parses a text. Of an archive's folder it gives the paths by content id, filed under the unit. */
export function constructDownloadedContent(unit: string, file: CourseFile): unknown {
  if (typeof file === 'string') return JSON.parse(file);
  if (!Array.isArray(file)) return false;
  return {[unit]: Object.fromEntries(file.map(({name, path}) => [assetNameOf(name), path]))};
}
