import {padToTwoDigits} from '@/lib/unitIds';
import type {AppDispatch, AppThunk} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectLanguageState} from '@/store/slices/auth';
import type {UnitContentRecord} from '@/store/slices/contentData';
import {offlineContentActions, offlineContentSelectors} from '@/store/slices/offlineContent';
import {validateDownloadedContent} from '../download/contentValidation';
import type {OnProgress} from '../download/fetchUnitContent';
import {soundsOfUnit} from '../download/soundMap';
import {
  fetchLocaleUnitDialogues,
  fetchLocaleUnitSentences,
  fetchLocaleUnitWords,
  fetchTargetUnitDialogues,
  fetchTargetUnitSentences,
  fetchTargetUnitWords,
  fetchUnitCharacter,
  fetchUnitSounds,
  shapedDownloadedUnits,
  updateLocaleData,
} from '../download/storeContent';
import {type UnitFileKind, unitFilePath, writtenNumbersPath} from '../download/unitFiles';
import {failDownload} from '../files/reportDownloadError';
import {UNIT_IMAGES, UNIT_SOUNDS} from '../files/unzipFile';
import {
  buildScaleWayPaths,
  fetchServerArchive,
  fetchServerFile,
  offeredLanguage,
  serverPath,
  unitImagesArchive,
} from './contentServer';

/** Archives come without a hash, but only a unit whose sounds have one counts as complete. */
const SOUNDS_HASH = 'china';

type Job = () => Promise<void>;
type Store = (record: UnitContentRecord) => Parameters<AppDispatch>[0];

/**
 * Downloads a unit from the content server for China. It never fails: success shows in the list of
 * downloaded units, failure in the error of the UI state.
 */
export const fetchChinaUnitContent =
  (unit: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    const hasWriting = selectHasWriting(getState());
    const needsCharacterSounds =
      hasWriting && !offlineContentSelectors.selectIsCharacterSoundsDownloaded(getState());
    const unitId = padToTwoDigits(unit);

    let textLanguage: string;
    try {
      textLanguage = await offeredLanguage(
        nativeLanguage,
        `vantu/content/courses/${nativeLanguage}`,
      );
    } catch (error) {
      dispatch(failDownload(error));
      return;
    }

    const file =
      (path: string, store: Store): Job =>
      async () => {
        const {text: content, hash, size} = await fetchServerFile(serverPath(path));
        await validateDownloadedContent(content);
        dispatch(store({content, hash, size, unit: unitId}));
      };
    const unitFile = (kind: UnitFileKind, language: string, store: Store): Job =>
      file(unitFilePath(language, kind, unitId), store);
    const sounds = (archive: string) =>
      fetchServerArchive(buildScaleWayPaths('audio', archive, targetLanguage), UNIT_SOUNDS);

    const jobs: (Job | false)[] = [
      unitFile('words', targetLanguage, fetchTargetUnitWords),
      unitFile('words', textLanguage, fetchLocaleUnitWords),
      async () => {
        await fetchServerArchive(unitImagesArchive(unit), UNIT_IMAGES);
      },
      async () => {
        const content = soundsOfUnit(await sounds(`unit${unit}.zip`), unit);
        dispatch(fetchUnitSounds({content, hash: SOUNDS_HASH, size: 0, unit}));
      },
      unitFile('dialogues', targetLanguage, fetchTargetUnitDialogues),
      unitFile('dialogues', textLanguage, fetchLocaleUnitDialogues),
      unitFile('sentences', targetLanguage, fetchTargetUnitSentences),
      hasWriting && unitFile('characters', targetLanguage, fetchUnitCharacter),
      unitFile('sentences', textLanguage, fetchLocaleUnitSentences),
      needsCharacterSounds &&
        (async () => {
          await sounds('characters.zip');
          dispatch(offlineContentActions.setIsCharacterSoundsDownloaded(true));
        }),
      file(writtenNumbersPath(targetLanguage), record => updateLocaleData(false, record)),
      file(writtenNumbersPath(nativeLanguage), record => updateLocaleData(true, record)),
    ];

    let settled = 0;
    let isComplete = true;
    await Promise.all(
      jobs.map(async job => {
        try {
          if (job) await job();
        } catch (error) {
          isComplete = false;
          dispatch(failDownload(error));
        }
        settled++;
        onProgress?.(Math.round((settled / jobs.length) * 100));
      }),
    );
    if (isComplete) dispatch(shapedDownloadedUnits(unit));
  };
