import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguage} from '@/store/slices/auth';
import {fetchChatbotModule} from '../dialogue-trainer/fetchChatbot';
import {chatBotUrl} from '../dialogue-trainer/parts';
import type {OnProgress} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {findOnServer, offeredLanguage} from './contentServer';

/** Downloads a dialogue from the content server for China. It never fails. */
export const fetchChinaChatbotModule =
  (dialogueNumber: string, onProgress: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const native = selectNativeLanguage(getState());
    try {
      const translation = await offeredLanguage(native, `${chatBotUrl}content/${native}/`);
      await dispatch(
        fetchChatbotModule(dialogueNumber, onProgress, {find: findOnServer, translation}),
      );
    } catch (error) {
      dispatch(failDownload(error));
    }
  };
