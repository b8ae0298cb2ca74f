import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import type {LabelFile} from '@/store/defaults/shapeLabels';
import {fetchedGlobalLabels} from '@/store/slices/global';
import {fetchFirebaseContent} from './files/fetchFirebaseContent';
import {toError} from './files/reportDownloadError';
import {downloadStorageFile, readLocalFile} from './files/storageFiles';

export const TEXT_FILES = 'data/text/labels';

type GlobalLabels = ReturnType<typeof fetchedGlobalLabels>;

/**
 * Fetches the interface texts of a language and hands them over as the type and payload of an
 * action. Progress comes in whole percentages.
 */
export async function fetchGlobalLabels(
  locale: string,
  onResult: (type: GlobalLabels['type'], payload: GlobalLabels['payload']) => void,
  onProgress?: (percentage: number) => void,
): Promise<void> {
  leaveBreadcrumb('fetchGlobalLabels: start', {locale}, 'process');
  try {
    onProgress?.(20);
    const file = await fetchFirebaseContent(`${TEXT_FILES}/${locale}.json`);
    onProgress?.(40);
    const path = await downloadStorageFile(file.url ?? '');
    onProgress?.(60);
    const text = await readLocalFile(path);
    onProgress?.(80);
    const content: LabelFile = JSON.parse(text ?? '');
    const size = file.fileSize ?? 0;
    leaveCountBreadcrumbs(locale, content, size);
    onResult(fetchedGlobalLabels.type, {content, hash: file.hashKey ?? '', size});
    onProgress?.(100);
  } catch (failure) {
    const error = toError(failure);
    error.name = 'GlobalLabelsFetchError';
    leaveBreadcrumb('fetchGlobalLabels: failed', {errorMessage: error.message, locale}, 'error');
    BugTracker.notify(error);
    throw error;
  }
}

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
