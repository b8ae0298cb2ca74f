import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {fetchInOrder} from '../dialogue-trainer/fetchChatbot';
import {
  fetchChatbotContent,
  fetchChatbotMapping,
  fetchChatbotSounds,
} from '../dialogue-trainer/fetchParts';
import {chatBotUrl} from '../dialogue-trainer/parts';
import {watchCourse} from '../download/watchCourse';
import type {OnProgress} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {findOnServer, offeredLanguage} from './contentServer';

const FROM_SERVER = {find: findOnServer};

/** This server has one order of lines for all languages, also for those in which some are missing. */
export const fetchChinaChatbotMapping = (dialogueNumber: string) =>
  fetchChatbotMapping(dialogueNumber, '', FROM_SERVER);
export const fetchChinaChatbotSounds = (dialogueNumber: string, targetLanguage: string) =>
  fetchChatbotSounds(dialogueNumber, targetLanguage, FROM_SERVER);
export const fetchChinaChatbotContent = (
  dialogueNumber: string,
  language: string,
  isTarget: boolean,
) => fetchChatbotContent(dialogueNumber, language, isTarget, FROM_SERVER);

/** Downloads a dialogue from the content server for China. It never fails. */
export const fetchChinaChatbotModule =
  (dialogueNumber: string, onProgress: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = watchCourse(getState);
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    let translation: string;
    try {
      translation = await offeredLanguage(
        nativeLanguage,
        `${chatBotUrl}content/${nativeLanguage}/`,
      );
    } catch (error) {
      dispatch(failDownload(error));
      return;
    }
    if (!isWanted()) return;
    const parts = [
      fetchChinaChatbotMapping(dialogueNumber),
      fetchChinaChatbotSounds(dialogueNumber, targetLanguage),
      fetchChinaChatbotContent(dialogueNumber, targetLanguage, true),
      fetchChinaChatbotContent(dialogueNumber, translation, false),
    ];
    await dispatch(fetchInOrder(parts, onProgress));
  };
