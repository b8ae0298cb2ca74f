import {isPlainRecord} from '@/lib/isPlainRecord';
import type {AppThunk} from '@/store/rootReducer';
import {updateChatbotLabels} from '@/store/slices/chatbot';
import {type ContentFile, downloadFiles, type FindFile} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {dialoguePaths} from './parts';

// They come before the first screen, which has no library for schemas.
const TEXTS: ContentFile['schema'] = {
  safeParse: content => (isPlainRecord(content) ? {} : {error: new Error('Expected a record')}),
};

/** The texts that all dialogues share. */
const FILE: ContentFile = {
  path: dialoguePaths.labels,
  schema: TEXTS,
  keep: ({content, hash, size}) =>
    updateChatbotLabels({content: content as Record<string, unknown>, hash, size}),
};

export const fetchChatbotLabels =
  ({find, isShown = true}: {find?: FindFile; isShown?: boolean} = {}): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      for (const action of await downloadFiles([FILE], {find})) dispatch(action);
    } catch (error) {
      dispatch(failDownload(error, isShown));
    }
  };
