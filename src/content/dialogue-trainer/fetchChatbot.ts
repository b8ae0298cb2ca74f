import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {shapeDownloadedChatbots} from '@/store/slices/chatbot';
import {watchCourse} from '../download/watchCourse';
import type {OnProgress} from '../files/downloadFiles';
import {PROGRESS_COMPLETE, PROGRESS_ONE_THIRD, PROGRESS_TWO_THIRDS} from '../files/storageFiles';
import {fetchChatbotContent, fetchChatbotMapping, fetchChatbotSounds} from './fetchParts';

/**
 * Downloads the parts of a dialogue, which joins the downloaded ones when none of them failed. It
 * never fails; what goes wrong shows in the error of the UI state, unless nobody follows the progress.
 */
export const fetchChatbotModule =
  (dialogueNumber: string, onProgress?: OnProgress): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    const options = {isShown: !!onProgress};
    const parts = [
      fetchChatbotMapping(dialogueNumber, targetLanguage, options),
      fetchChatbotSounds(dialogueNumber, targetLanguage, options),
      fetchChatbotContent(dialogueNumber, targetLanguage, true, options),
      fetchChatbotContent(dialogueNumber, nativeLanguage, false, options),
    ];
    return dispatch(fetchInOrder(parts, onProgress));
  };

/** The parts of one dialogue, the order of its lines first. */
export const fetchInOrder =
  (parts: AppThunk<Promise<boolean>>[], onProgress?: OnProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = watchCourse(getState);
    for (const [index, part] of parts.entries()) {
      if (!isWanted() || !(await dispatch(part))) return;
      if (index === 0) onProgress?.(PROGRESS_ONE_THIRD);
    }
    onProgress?.(PROGRESS_TWO_THIRDS);
    onProgress?.(PROGRESS_COMPLETE);
    dispatch(shapeDownloadedChatbots());
  };
