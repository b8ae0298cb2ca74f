import type {AppThunk} from '@/store/rootReducer';
import {
  fetchedGlobalLabels,
  fetchedLanguageCourses,
  type LanguageCourses,
} from '@/store/slices/global';
import {uiActions} from '@/store/slices/ui';
import type {OnProgress} from '../download/fetchUnitContent';
import {failDownload} from '../files/reportDownloadError';
import {fetchServerDocument, fetchServerFile, serverPath} from './contentServer';
import {fetchChinaChatbotLabels} from './fetchChinaChatbot';

/** Takes the type and payload of an action for the store. */
type OnResult<Action extends {type: string; payload: unknown}> = (
  type: Action['type'],
  payload: Action['payload'],
) => void;

/** The interface texts of a language. */
export async function fetchChinaGlobalLabels(
  nativeLanguage: string,
  onResult: OnResult<ReturnType<typeof fetchedGlobalLabels>>,
  onProgress?: OnProgress,
): Promise<void> {
  onProgress?.(0);
  const path = serverPath(`data/text/labels/${nativeLanguage}.json`);
  const {text, hash, size} = await fetchServerFile(path, onProgress);
  onResult(fetchedGlobalLabels.type, {content: JSON.parse(text), hash, size});
}

/** The list of courses. */
export async function fetchChinaCourseLanguages(
  onResult: OnResult<ReturnType<typeof fetchedLanguageCourses>>,
  onProgress?: OnProgress,
): Promise<LanguageCourses> {
  onProgress?.(0);
  const courses = JSON.parse(await fetchServerDocument('data/languageFeatures/byId', onProgress));
  onResult(fetchedLanguageCourses.type, courses);
  return courses;
}

/** What the app can't start without in China. Its outcome stands in the UI state; it never fails. */
export const fetchAllChinaGlobalAssets =
  (nativeLanguage: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async dispatch => {
    const deliver = (type: string, payload: unknown) => void dispatch({type, payload});
    const jobs: Promise<unknown>[] = [
      fetchChinaCourseLanguages(deliver),
      fetchChinaGlobalLabels(nativeLanguage, deliver),
      dispatch(fetchChinaChatbotLabels()),
    ];
    let completed = 0;
    try {
      await Promise.all(
        jobs.map(async job => {
          await job;
          completed++;
          onProgress?.(Math.round((completed / jobs.length) * 100));
        }),
      );
      dispatch(uiActions.globalDownloadsSuccess());
    } catch (error) {
      dispatch(failDownload(error));
      dispatch(uiActions.globalDownloadsFailure());
    }
  };
