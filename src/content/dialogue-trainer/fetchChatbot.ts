import {selectIncompleteLanguages} from '@/config/remote/selectors';
import {httpFetch} from '@/lib/http';
import {selectLanguageState, selectTargetLanguage} from '@/store/slices/auth';
import {
  shapeDownloadedChatbots,
  updateChatbotLabels,
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from '@/store/slices/chatbot';
import type {OnProgress} from '../download/fetchUnitContent';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {caught} from '../files/reportDownloadError';
import {
  downloadStorageFile,
  PROGRESS_COMPLETE,
  PROGRESS_ONE_THIRD,
  PROGRESS_TWO_THIRDS,
} from '../files/storageFiles';
import {unzipFile} from '../files/unzipFile';
import {dialoguePaths, dialogueSoundsFolder} from './parts';

async function fetchJson(path: string) {
  const {url, hashKey, fileSize} = await fetchFirebaseContent(path);
  const response = await httpFetch(url);
  if (!response.ok) throw new Error(`The server answered ${response.status} for ${path}`);
  return {content: await response.json(), hash: hashKey ?? '', size: fileSize ?? 0};
}

/**
 * Downloads all parts of a dialogue. It joins the downloaded ones when none of them failed; the
 * progress reaches its end in any case.
 */
export const fetchChatbotModule = (dialogueNumber: string, onProgress: OnProgress) =>
  caught(async (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    await dispatch(fetchChatbotMapping(dialogueNumber, targetLanguage));
    onProgress(PROGRESS_ONE_THIRD);
    await dispatch(fetchChatbotSounds(dialogueNumber, targetLanguage));
    await dispatch(fetchChatbotContent(dialogueNumber, targetLanguage, true));
    await dispatch(fetchChatbotContent(dialogueNumber, nativeLanguage, false));
    onProgress(PROGRESS_TWO_THIRDS);
    onProgress(PROGRESS_COMPLETE);
    dispatch(shapeDownloadedChatbots());
  });

export const fetchChatbotSounds = (dialogueNumber: string, targetLanguage: string) =>
  caught(async (dispatch, getState) => {
    const path = dialoguePaths.sounds(dialogueNumber, targetLanguage);
    const {url, hashKey, fileSize} = await fetchFirebaseContent(path);
    const archive = await downloadStorageFile(url, true);
    if (selectTargetLanguage(getState()) !== targetLanguage) return;
    const content = await unzipFile(archive, dialogueSoundsFolder(dialogueNumber));
    dispatch(
      updateChatbotSounds({content, dialogueNumber, hash: hashKey ?? '', size: fileSize ?? 0}),
    );
  });

/** One file for all dialogues. */
export const fetchChatbotLabels = () =>
  caught(async dispatch => {
    dispatch(updateChatbotLabels(await fetchJson(dialoguePaths.labels)));
  });

export const fetchChatbotContent = (dialogueNumber: string, language: string, isTarget: boolean) =>
  caught(async (dispatch, getState) => {
    const file = await fetchJson(dialoguePaths.content(dialogueNumber, language));
    // A learner may have changed the course meanwhile.
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    if (language !== (isTarget ? targetLanguage : nativeLanguage)) return;
    const store = isTarget ? updateChatbotTargetContent : updateChatbotNativeContent;
    dispatch(store({...file, dialogueNumber}));
  });

export const fetchChatbotMapping = (dialogueNumber: string, targetLanguage: string) =>
  caught(async (dispatch, getState) => {
    const incompleteLanguages = selectIncompleteLanguages(getState());
    const file = await fetchJson(
      dialoguePaths.mapping(dialogueNumber, targetLanguage, incompleteLanguages),
    );
    dispatch(updateChatbotMapping({...file, dialogueNumber}));
  });
