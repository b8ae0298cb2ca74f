import type {AppThunk} from '@/store/rootReducer';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {uiActions} from '@/store/slices/ui';
import {fetchChatbotLabels} from '../dialogue-trainer/dialogueLabels';
import type {OnProgress} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {fetchGlobalLabels} from '../globalLabels';
import {fetchServerDocument, findOnServer} from './contentServer';

export const fetchChinaCourseLanguages = (): AppThunk<Promise<void>> => async dispatch => {
  const courses = JSON.parse(await fetchServerDocument('data/languageFeatures/byId'));
  dispatch(fetchedLanguageCourses(courses));
};

export const fetchChinaGlobalLabels = (nativeLanguage: string, onProgress?: OnProgress) =>
  fetchGlobalLabels(nativeLanguage, {find: findOnServer, onProgress});

export const fetchChinaChatbotLabels = () =>
  fetchChatbotLabels({find: findOnServer, isShown: false});

/** What the app can't start without in China. Its outcome stands in the UI state; it never fails. */
export const fetchAllChinaGlobalAssets =
  (nativeLanguage: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async dispatch => {
    const jobs = [
      dispatch(fetchChinaCourseLanguages()),
      dispatch(fetchChinaGlobalLabels(nativeLanguage)),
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
