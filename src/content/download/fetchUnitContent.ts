import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {CONTENT_INDEXES} from '@/lib/constants';
import {padToTwoDigits} from '@/lib/unitIds';
import type {AppThunk} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectLanguageState} from '@/store/slices/auth';
import {grammarAndCultureActions} from '@/store/slices/grammarAndCulture';
import {offlineContentActions, offlineContentSelectors} from '@/store/slices/offlineContent';
import {uiActions} from '@/store/slices/ui';
import {describeFailure} from '../files/downloadErrors';
import {reportDownloadError, showDownloadError} from '../files/reportDownloadError';
import {contentServices} from '../services';
import {
  downloadConcurrentStorageFiles,
  fetchConcurrentFirebaseContents,
  type UnitFileContents,
  type UnitLookups,
} from './concurrentDownloads';
import {soundsOfUnit} from './soundMap';
import {
  fetchLocaleUnitDialogues,
  fetchLocaleUnitSentences,
  fetchLocaleUnitWords,
  fetchLocaleUnitWrittenNumbers,
  fetchTargetUnitDialogues,
  fetchTargetUnitSentences,
  fetchTargetUnitWords,
  fetchTargetUnitWrittenNumbers,
  fetchUnitCharacter,
  fetchUnitSounds,
  shapedDownloadedUnits,
} from './storeContent';
import {getDownloadContentPaths} from './unitFiles';
import {watchCourse} from './watchCourse';

export type OnProgress = (percentage: number) => void;

const BATCH_ATTEMPTS = 2;
const LOOKUP_ATTEMPTS = 2;
/** Every file is looked up, downloaded and read. */
const STEPS_OF_FILE = 3;
/** Kept back for the moment in which the unit joins the downloaded ones. */
const LAST_PERCENT = 10;

const source = 'DownloadActions';

/**
 * Downloads a unit of the normal course. It never fails: success shows in the list of downloaded
 * units, failure in the error of the UI state. The result takes back what is still running.
 */
export const fetchUnitContent =
  (unit: string, onProgress?: OnProgress): AppThunk<Promise<() => void>> =>
  async (dispatch, getState) => {
    const abort = new AbortController();
    let downloadSucceeded = false;
    try {
      const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
      leaveBreadcrumb(
        'Download: fetchUnitContent: starting',
        {
          source,
          unit,
          targetLanguage: targetLanguage || 'null',
          nativeLanguage: nativeLanguage || 'null',
        },
        'process',
      );
      dispatch(uiActions.downloadStart());
      downloadSucceeded = await dispatch(processUnitContent(unit, onProgress, abort.signal));
      leaveBreadcrumb(
        'Download: fetchUnitContent: processUnitContent completed',
        {source, unit, downloadSucceeded},
        'state',
      );
      dispatch(fetchSiteNotes(unit, false));
    } catch (error) {
      leaveBreadcrumb(
        'Download: fetchUnitContent: failed',
        {source, unit, ...describeFailure(error)},
        'error',
      );
      if (error instanceof Error) {
        BugTracker.notify(error);
        dispatch(showDownloadError(error));
      }
    }
    if (downloadSucceeded) {
      dispatch(shapedDownloadedUnits(unit));
      await dispatch(refreshSavedWords(unit, false));
    } else {
      dispatch(uiActions.downloadFailed());
      leaveBreadcrumb(
        'Download: fetchUnitContent: skipping shapedDownloadedUnits (download failed)',
        {source, unit},
        'state',
      );
    }
    return () => abort.abort();
  };

/** The unit's grammar pages and culture note come from another site, and lessons don't wait for them. */
export const fetchSiteNotes =
  (unit: string, isUniqueCourse: boolean): AppThunk =>
  (dispatch, getState) => {
    const {nativeLanguage: native, targetLanguage: target} = selectLanguageState(getState());
    const {fetchSiteWordpressGrammar, fetchSiteWordpressNotes} = contentServices();
    dispatch(grammarAndCultureActions.fetchSiteCultureNoteStart({native, target}));
    if (fetchSiteWordpressNotes) {
      void dispatch(fetchSiteWordpressNotes(native, target, unit, isUniqueCourse));
    }
    dispatch(grammarAndCultureActions.fetchSiteGrammarStart({native, target}));
    if (fetchSiteWordpressGrammar) {
      void dispatch(fetchSiteWordpressGrammar(native, target, unit, isUniqueCourse));
    }
  };

export const refreshSavedWords =
  (unit: string, isUniqueCourse: boolean): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const {updateFavoriteWord} = contentServices();
      if (updateFavoriteWord) await dispatch(updateFavoriteWord(unit, isUniqueCourse));
    } catch (error) {
      BugTracker.notify(error);
    }
  };

/** Downloads and stores all files of a unit, or none. Tells whether it did. */
export const processUnitContent =
  (
    unit: string,
    onProgress: OnProgress | undefined,
    signal: AbortSignal,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    leaveBreadcrumb('Download: processUnitContent: starting', {source, unit}, 'process');
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    const hasWriting = selectHasWriting(state);
    const hasCharacterSounds = offlineContentSelectors.selectIsCharacterSoundsDownloaded(state);
    const paths = getDownloadContentPaths(
      targetLanguage,
      nativeLanguage,
      padToTwoDigits(unit),
      unit,
    );

    const isSameCourse = watchCourse(getState);

    async function downloadBatch(attempt: number) {
      const onStep = countSteps(Object.keys(paths).length * STEPS_OF_FILE, onProgress);
      const lookups = await fetchConcurrentFirebaseContents(
        paths,
        hasWriting,
        hasCharacterSounds,
        signal,
        onStep,
        LOOKUP_ATTEMPTS,
      );
      leaveBreadcrumb(
        'Download: processUnitContent: Firebase metadata fetched',
        {source, unit, attempt, downloadContentsCount: lookups.length},
        'process',
      );
      const contents = await downloadConcurrentStorageFiles(lookups, signal, onStep, isSameCourse);
      leaveBreadcrumb(
        'Download: processUnitContent: storage files downloaded and unzipped',
        {source, unit, attempt, processedCount: contents.length},
        'process',
      );
      return {contents, lookups};
    }

    for (let attempt = 1; ; attempt++) {
      try {
        const {contents, lookups} = await downloadBatch(attempt);
        if (signal.aborted || !isSameCourse()) return false;
        dispatch(updateBatchUnitContent(unit, contents, lookups));
        leaveBreadcrumb(
          'Download: processUnitContent: unit content stored',
          {source, unit},
          'state',
        );
        return true;
      } catch (failure) {
        const willRetry = attempt < BATCH_ATTEMPTS && !signal.aborted;
        const {errorMessage, errorName} = describeFailure(failure);
        leaveBreadcrumb(
          'Download: processUnitContent: batch attempt failed',
          {source, unit, attempt, willRetry, errorMessage},
          'error',
        );
        if (willRetry) continue;
        leaveBreadcrumb(
          'Download: processUnitContent: failed',
          {source, unit, errorMessage, errorName},
          'error',
        );
        if (!signal.aborted) dispatch(showDownloadError(reportDownloadError(failure)));
        return false;
      }
    }
  };

/** Gives a function that counts one step and reports the share of those done. */
export function countSteps(total: number, onProgress: OnProgress | undefined): () => void {
  let done = 0;
  return () => {
    done++;
    onProgress?.(Math.round((done / total) * 100) - LAST_PERCENT);
  };
}

const WRITERS = {
  [CONTENT_INDEXES.TARGET_WORDS]: fetchTargetUnitWords,
  [CONTENT_INDEXES.TARGET_SENTENCES]: fetchTargetUnitSentences,
  [CONTENT_INDEXES.TARGET_DIALOGUES]: fetchTargetUnitDialogues,
  [CONTENT_INDEXES.TARGET_WRITTEN_NUMBERS]: fetchTargetUnitWrittenNumbers,
  [CONTENT_INDEXES.NATIVE_WORDS]: fetchLocaleUnitWords,
  [CONTENT_INDEXES.NATIVE_SENTENCES]: fetchLocaleUnitSentences,
  [CONTENT_INDEXES.NATIVE_DIALOGUES]: fetchLocaleUnitDialogues,
  [CONTENT_INDEXES.NATIVE_WRITTEN_NUMBERS]: fetchLocaleUnitWrittenNumbers,
  [CONTENT_INDEXES.UNIT_CHARACTER]: fetchUnitCharacter,
} as Record<number, typeof fetchTargetUnitWords | undefined>;

/** Puts the files of one download into the store. */
export const updateBatchUnitContent =
  (unit: string, contents: UnitFileContents, lookups: UnitLookups): AppThunk =>
  dispatch => {
    for (const [index, lookup] of lookups.entries()) {
      const content = contents[index];
      const hash = lookup?.hashKey ?? lookup?.hash ?? '';
      const size = lookup?.fileSize ?? 0;
      if (index === CONTENT_INDEXES.UNIT_SOUNDS && Array.isArray(content)) {
        dispatch(fetchUnitSounds({content: soundsOfUnit(content, unit), hash, size, unit}));
      } else if (index === CONTENT_INDEXES.CHARACTER_SOUNDS) {
        // Languages without writing have none, so nothing is missing there either.
        dispatch(offlineContentActions.setIsCharacterSoundsDownloaded(true));
      } else if (lookup && typeof content === 'string') {
        const store = WRITERS[index];
        if (store) dispatch(store({content, hash, size, unit}));
      }
    }
    dispatch(uiActions.downloadComplete());
  };
