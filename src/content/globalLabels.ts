import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import type {LabelFile} from '@/store/defaults/shapeLabels';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguage} from '@/store/slices/auth';
import {fetchedGlobalLabels, selectLabelLanguage} from '@/store/slices/global';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {findOnServer} from './china/contentServer';
import {downloadFiles, type FindFile, type OnProgress} from './files/downloadFiles';
import {toError} from './files/reportDownloadError';

export const TEXT_FILES = 'data/text/labels';

/**
 * Fetches the interface texts of a language; fails when they can't be had, which has been reported. They are
 * dropped when the learner changes languages before they come.
 */
export const fetchGlobalLabels =
  (
    locale: string,
    {find, onProgress}: {find?: FindFile; onProgress?: OnProgress} = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const readLanguage = () => selectNativeLanguage(getState());
    const ownLanguage = readLanguage();
    leaveBreadcrumb('fetchGlobalLabels: start', {locale}, 'process');
    let progress = 0;
    const onStep = () => {
      progress += 20;
      onProgress?.(progress);
    };
    const file = {
      path: `${TEXT_FILES}/${locale}.json`,
      keep({content, hash, size}: {content: unknown; hash: string; size: number}) {
        leaveCountBreadcrumbs(locale, content as LabelFile, size);
        return fetchedGlobalLabels({content: content as LabelFile, language: locale, hash, size});
      },
    };
    try {
      const stored = await downloadFiles([file], {
        find: find ?? (getIsAppInChina(getState()) ? findOnServer : undefined),
        onStep,
        isWanted: () => readLanguage() === ownLanguage,
      });
      onStep();
      for (const action of stored) dispatch(action);
      onStep();
    } catch (failure) {
      const error = toError(failure);
      error.name = 'GlobalLabelsFetchError';
      leaveBreadcrumb('fetchGlobalLabels: failed', {errorMessage: error.message, locale}, 'error');
      BugTracker.notify(error);
      throw error;
    }
  };

/** Nobody waits for them: the learner has chosen a language, and something else than "Save" has led away. */
export const fetchMissingLabels = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const language = selectNativeLanguage(getState());
  if (language === selectLabelLanguage(getState())) return;
  await dispatch(fetchGlobalLabels(language)).catch(() => {}); // it reports that itself
};

/** The built-in texts fill what a file lacks, but somebody should hear of it. */
function leaveCountBreadcrumbs(locale: string, content: LabelFile, size: number): void {
  const bundledCount = Object.keys(DEFAULT_LABELS).length;
  const fetchedCount = Object.keys(content?.byId ?? {}).length;
  const counts = {bundledCount, fetchedCount, locale};
  leaveBreadcrumb('fetchGlobalLabels: success', {...counts, size}, 'process');
  if (fetchedCount < bundledCount) {
    leaveBreadcrumb('fetchGlobalLabels: response smaller than bundled defaults', counts, 'state');
  }
}
