import {isPlainRecord} from '@/lib/isPlainRecord';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {updateChatbotLabels} from '@/store/slices/chatbot';
import {type ContentFile, downloadFiles, type FindFile} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {dialoguePaths} from './parts';

/** The texts that all dialogues share. */
export const dialogueLabelsFile = ({chatbot}: RootState): ContentFile => ({
  path: dialoguePaths.labels,
  schema: TEXTS,
  storedHash: chatbot.chatbotLabels?.hash,
  keep: ({content, hash, size}) =>
    updateChatbotLabels({content: content as Record<string, unknown>, hash, size}),
});

// They come before the first screen, which has no library for schemas.
const TEXTS: ContentFile['schema'] = {
  safeParse: content => (isPlainRecord(content) ? {} : {error: new Error('Expected a record')}),
};

export const fetchChatbotLabels =
  (find?: FindFile): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const stored = await downloadFiles([dialogueLabelsFile(getState())], {find});
      for (const action of stored) dispatch(action);
    } catch (error) {
      dispatch(failDownload(error));
    }
  };
