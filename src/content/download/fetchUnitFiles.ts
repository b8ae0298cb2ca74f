import {readText} from '@/platform/storage/files';
import type {AppThunk} from '@/store/rootReducer';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {reportDownloadError, showDownloadError} from '../files/reportDownloadError';
import {downloadStorageFile} from '../files/storageFiles';
import {validateDownloadedContent} from './contentValidation';
import {
  fetchLocaleUnitDialogues,
  fetchLocaleUnitSentences,
  fetchLocaleUnitWords,
  fetchTargetUnitDialogues,
  fetchTargetUnitSentences,
  fetchTargetUnitWords,
  fetchUnitCharacter,
} from './storeContent';
import {type UnitFileKind, unitFilePath} from './unitFiles';

type Writer = typeof fetchTargetUnitWords;

/** Fetches one file of a unit. A failure shows in the error of the UI state. */
const fetchUnitFile =
  (
    kind: UnitFileKind,
    store: Writer,
    language: string,
    unit: string,
    onProgress?: (fileSize: number, percentage: number) => void,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const file = await fetchFirebaseContent(unitFilePath(language, kind, unit));
      const {url = '', hashKey: hash = '', fileSize: size = 0} = file ?? {};
      const path = await downloadStorageFile(
        url,
        false,
        undefined,
        onProgress && (percentage => onProgress(size, percentage)),
      );
      const content = await readText(path);
      await validateDownloadedContent(content);
      dispatch(store({content, hash, size, unit}));
    } catch (failure) {
      dispatch(showDownloadError(reportDownloadError(failure)));
    }
  };

const fetchFileOfEither =
  (kind: UnitFileKind, storeTarget: Writer, storeNative: Writer) =>
  (language: string, unit: string, isNative: boolean) =>
    fetchUnitFile(kind, isNative ? storeNative : storeTarget, language, unit);

export const fetchUnitWords = fetchFileOfEither(
  'words',
  fetchTargetUnitWords,
  fetchLocaleUnitWords,
);
export const fetchUnitSentences = fetchFileOfEither(
  'sentences',
  fetchTargetUnitSentences,
  fetchLocaleUnitSentences,
);
export const fetchUnitDialogues = fetchFileOfEither(
  'dialogues',
  fetchTargetUnitDialogues,
  fetchLocaleUnitDialogues,
);
export const fetchUnitCharacters = (
  language: string,
  unit: string,
  onProgress?: (fileSize: number, percentage: number) => void,
) => fetchUnitFile('characters', fetchUnitCharacter, language, unit, onProgress);
