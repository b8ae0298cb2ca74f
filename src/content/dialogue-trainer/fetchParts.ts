import {z} from 'zod';
import {selectIncompleteLanguages} from '@/config/remote/selectors';
import {SilenceError} from '@/lib/failWhenSilent';
import type {AppThunk} from '@/store/rootReducer';
import {
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from '@/store/slices/chatbot';
import {LESSON} from '../download/contentSchemas';
import {watchCourse} from '../download/watchCourse';
import {type ContentFile, downloadFiles, type FindFile} from '../files/downloadFiles';
import {failDownload} from '../files/reportDownloadError';
import {dialoguePaths} from './parts';
import {dialogueSoundsFolder} from './selectors';

// Each of these downloads one part of a dialogue, which goes by its place in the list, "01" for the
// first. They never fail. Only after a server that did not answer they give false: the other parts
// would keep the learner waiting as long again.

type Options = {
  find?: FindFile;
  /** Whether a learner waits for it, and has to hear of a failure. */
  isShown?: boolean;
};
type Part = AppThunk<Promise<boolean>>;

const fetchPart =
  (file: ContentFile, {find, isShown = true}: Options = {}): Part =>
  async (dispatch, getState) => {
    try {
      const stored = await downloadFiles([file], {find, isWanted: watchCourse(getState)});
      for (const action of stored) dispatch(action);
      return true;
    } catch (error) {
      dispatch(failDownload(error, isShown));
      return !(error instanceof SilenceError);
    }
  };

const keepWith =
  (store: typeof updateChatbotMapping, dialogueNumber: string): ContentFile['keep'] =>
  ({content, hash, size}) =>
    store({content, dialogueNumber, hash, size});

const ORDER = z.array(z.looseObject({id: z.string()}));

/** The order of the lines. */
export const fetchChatbotMapping =
  (dialogueNumber: string, targetLanguage: string, options?: Options): Part =>
  (dispatch, getState) => {
    const incompleteLanguages = selectIncompleteLanguages(getState());
    const file = {
      path: dialoguePaths.mapping(dialogueNumber, targetLanguage, incompleteLanguages),
      schema: ORDER,
      keep: keepWith(updateChatbotMapping, dialogueNumber),
    };
    return dispatch(fetchPart(file, options));
  };

export const fetchChatbotSounds = (
  dialogueNumber: string,
  targetLanguage: string,
  options?: Options,
): Part =>
  fetchPart(
    {
      path: dialoguePaths.sounds(dialogueNumber, targetLanguage),
      folder: dialogueSoundsFolder(dialogueNumber),
      keep: keepWith(updateChatbotSounds, dialogueNumber),
    },
    options,
  );

/** The lines, in the target language or as translations. */
export const fetchChatbotContent = (
  dialogueNumber: string,
  language: string,
  isTarget: boolean,
  options?: Options,
): Part =>
  fetchPart(
    {
      path: dialoguePaths.content(dialogueNumber, language),
      schema: LESSON,
      keep: keepWith(
        isTarget ? updateChatbotTargetContent : updateChatbotNativeContent,
        dialogueNumber,
      ),
    },
    options,
  );
