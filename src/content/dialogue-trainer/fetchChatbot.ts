import {BugTracker} from '@/backend/errors/bugTracker';
import {SilenceError} from '@/lib/failWhenSilent';
import type {AppThunk} from '@/store/rootReducer';
import {shapeDownloadedChatbots} from '@/store/slices/chatbot';
import {watchCourse} from '../download/watchCourse';
import {
  downloadFiles,
  type FindFile,
  fetchIfChanged,
  type OnProgress,
} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {dialogueFiles} from './dialogueFiles';
import {dialogueLabelsFile} from './dialogueLabels';

const PROGRESS_ONE_THIRD = 33;
const PROGRESS_TWO_THIRDS = 66;
const PROGRESS_COMPLETE = 100;

type Source = {find?: FindFile; translation?: string};

/**
 * Downloads the parts of a dialogue, which joins the downloaded ones when none of them failed. It
 * never fails; what goes wrong shows in the error of the UI state, unless nobody follows the progress.
 */
export const fetchChatbotModule =
  (
    dialogueNumber: string,
    onProgress?: OnProgress,
    {find, translation}: Source = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = watchCourse(getState);
    for (const [index, file] of dialogueFiles(getState(), dialogueNumber, translation).entries()) {
      try {
        for (const action of await downloadFiles([file], {find, isWanted})) dispatch(action);
      } catch (error) {
        dispatch(failDownload(error, !!onProgress));
        // The other parts would keep the learner waiting as long again.
        if (error instanceof SilenceError) return;
      }
      if (index === 0) onProgress?.(PROGRESS_ONE_THIRD);
    }
    onProgress?.(PROGRESS_TWO_THIRDS);
    onProgress?.(PROGRESS_COMPLETE);
    dispatch(shapeDownloadedChatbots());
  };

/**
 * Fetches, in the background, the parts of a dialogue that have changed. Until a new part has come,
 * the old one serves.
 */
export const updateChatbotContentIfNeeded =
  (dialogueNumber: string): AppThunk =>
  (dispatch, getState) => {
    const isWanted = watchCourse(getState);
    const refresh = async (file: ReturnType<typeof dialogueLabelsFile>) => {
      const fetched = await fetchIfChanged(file, {isWanted});
      if (fetched.status === 'changed' && isWanted()) dispatch(fetched.kept);
    };
    const files = [...dialogueFiles(getState(), dialogueNumber), dialogueLabelsFile(getState())];
    // A part that was never stored only comes with the whole dialogue.
    for (const file of files) if (file.storedHash) refresh(file).catch(BugTracker.notify);
  };
