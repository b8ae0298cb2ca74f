/*
 * Fetches single files of a unit, apart from the download of a whole unit. The exported functions
 * pair a storage path with a schema and a store setter, and `fetchUnitFile` downloads the file and
 * dispatches the actions that come back. Nothing is dispatched to the content maps until the
 * download has resolved.
 */
import type {AppThunk} from '@/store/rootReducer';
import {contentDataActions} from '@/store/slices/contentData';
import {
  type ContentFile,
  downloadFiles,
  type FindFile,
  findInStorage,
} from '../files/downloadFiles';
import {reportDownloadError, showDownloadError} from '../files/reportDownloadError';
import {CHARACTERS, LESSONS} from './contentSchemas';
import {unitFile} from './unitFiles';
import {unitFilePath} from './unitPaths';
import {watchCourse} from './watchCourse';

/** Fetches one file of a unit. It never fails; what goes wrong shows in the error of the UI state. */
const fetchUnitFile =
  (file: ContentFile, find?: FindFile): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      // `watchCourse` notes the languages here, before the download starts, so a later change of
      // course can be noticed.
      const stored = await downloadFiles([file], {find, isWanted: watchCourse(getState)});
      for (const action of stored) dispatch(action);
    } catch (failure) {
      dispatch(showDownloadError(reportDownloadError(failure)));
    }
  };

/**
 * `isNative` picks only the setter, while the path follows `language`, so callers must pass a
 * matching pair. Words of `th` for unit `01` come from `th/words/1.json` but are kept under `01`.
 */
const fetchFileOfEither =
  (
    kind: 'words' | 'sentences' | 'dialogues',
    setTarget: typeof contentDataActions.setTargetWords,
    setNative: typeof contentDataActions.setTargetWords,
  ) =>
  (language: string, unit: string, isNative: boolean) =>
    fetchUnitFile(
      unitFile(unitFilePath(language, kind, unit), LESSONS, isNative ? setNative : setTarget, unit),
    );

export const fetchUnitWords = fetchFileOfEither(
  'words',
  contentDataActions.setTargetWords,
  contentDataActions.setLocaleWords,
);
export const fetchUnitSentences = fetchFileOfEither(
  'sentences',
  contentDataActions.setTargetSentences,
  contentDataActions.setLocaleSentences,
);
export const fetchUnitDialogues = fetchFileOfEither(
  'dialogues',
  contentDataActions.setTargetDialogues,
  contentDataActions.setLocaleDialogues,
);

export function fetchUnitCharacters(
  language: string,
  unit: string,
  onProgress?: (fileSize: number, percentage: number) => void,
) {
  const path = unitFilePath(language, 'characters', unit);
  return fetchUnitFile(
    unitFile(path, CHARACTERS, contentDataActions.setCharacters, unit),
    async path => {
      // The lookup knows the file size before the download begins, so each report can carry it
      // along with the percentage. `onProgress` comes after the spread and therefore replaces one
      // already in the request.
      const found = await findInStorage()(path);
      const report = (percentage: number) => onProgress?.(found.size, percentage);
      return {...found, download: request => found.download({...request, onProgress: report})};
    },
  );
}
