import type {AppDispatch, AppThunk} from '@/store/rootReducer';
import {
  shapeDownloadedChatbots,
  updateChatbotLabels,
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from '@/store/slices/chatbot';
import {chatBotUrl, dialoguePaths, dialogueSoundsFolder} from '../dialogue-trainer/parts';
import type {OnProgress} from '../download/fetchUnitContent';
import {callAction} from '../files/callAction';
import {caught, failDownload} from '../files/reportDownloadError';
import {PROGRESS_COMPLETE, PROGRESS_ONE_THIRD, PROGRESS_TWO_THIRDS} from '../files/storageFiles';
import {
  buildScaleWayPaths,
  fetchServerArchive,
  fetchServerFile,
  offeredLanguage,
  serverPath,
} from './contentServer';

async function fetchJson(path: string) {
  const {text, hash, size} = await fetchServerFile(serverPath(path));
  return {content: JSON.parse(text), hash, size};
}

/** Only this server has the same mapping for all languages. */
export const fetchChinaChatbotMapping = (dialogueNumber: string) =>
  caught(async dispatch => {
    const file = await fetchJson(dialoguePaths.mapping(dialogueNumber, '', []));
    dispatch(updateChatbotMapping({...file, dialogueNumber}));
  });

export const fetchChinaChatbotSounds = (dialogueNumber: string, targetLanguage: string) =>
  caught(async dispatch => {
    const archive = dialoguePaths.sounds(dialogueNumber, targetLanguage).split('/').at(-1) ?? '';
    const content = await fetchServerArchive(
      buildScaleWayPaths('audio', archive, targetLanguage),
      dialogueSoundsFolder(dialogueNumber),
    );
    dispatch(updateChatbotSounds({content, dialogueNumber, hash: '', size: 0}));
  });

export const fetchChinaChatbotContent = (
  dialogueNumber: string,
  language: string,
  isTarget: boolean,
) =>
  caught(async dispatch => {
    const file = await fetchJson(dialoguePaths.content(dialogueNumber, language));
    const store = isTarget ? updateChatbotTargetContent : updateChatbotNativeContent;
    dispatch(store({...file, dialogueNumber}));
  });

export const fetchChinaChatbotLabels = () =>
  caught(async dispatch => {
    dispatch(updateChatbotLabels(await fetchJson(dialoguePaths.labels)));
  });

/**
 * Downloads a dialogue from the content server for China. The parts start one after another and
 * overlap; when all of them are stored, the dialogue joins the downloaded ones. It never fails.
 */
export async function fetchChinaChatbotModule(
  dispatch: AppDispatch,
  dialogueNumber: string,
  targetLanguage: string,
  nativeLanguage: string,
  onProgress: OnProgress,
): Promise<void> {
  const running: Promise<void>[] = [];
  const start = (download: AppThunk<Promise<void>>) =>
    callAction(dispatch, (run: AppDispatch) => {
      running.push(run(download));
    });
  try {
    await start(fetchChinaChatbotMapping(dialogueNumber));
    await start(fetchChinaChatbotSounds(dialogueNumber, targetLanguage));
    onProgress(PROGRESS_ONE_THIRD);
    await start(fetchChinaChatbotContent(dialogueNumber, targetLanguage, true));
    const language = await offeredLanguage(
      nativeLanguage,
      `${chatBotUrl}content/${nativeLanguage}/`,
    );
    await start(fetchChinaChatbotContent(dialogueNumber, language, false));
    onProgress(PROGRESS_TWO_THIRDS);
    onProgress(PROGRESS_COMPLETE);
    await Promise.all(running);
    dispatch(shapeDownloadedChatbots());
  } catch (error) {
    dispatch(failDownload(error));
  }
}
