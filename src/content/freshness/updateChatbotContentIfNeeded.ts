import {selectIncompleteLanguages} from '@/config/remote/selectors';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState, selectTargetLanguage} from '@/store/slices/auth';
import {fetchChatbotLabels} from '../dialogue-trainer/dialogueLabels';
import {
  fetchChatbotContent,
  fetchChatbotMapping,
  fetchChatbotSounds,
} from '../dialogue-trainer/fetchParts';
import {dialoguePaths} from '../dialogue-trainer/parts';
import {watchCourse} from '../download/watchCourse';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {
  getChatbotContentHash,
  getChatbotMappingHash,
  getChatbotSoundsHash,
  type StoredHash,
  selectChatbotLabelsHash,
} from './chatbotHashes';

type OnHash = (hash: string) => void;

/** Tells what a file's hash is now. Without an answer, which has been reported, it tells nothing. */
function deliverHash(path: string, onHash: OnHash): void {
  fetchFirebaseContent(path).then(
    ({hashKey}) => onHash(hashKey),
    () => {},
  );
}

export const fetchChatbotSoundsHash = (
  dialogueNumber: string,
  targetLanguage: string,
  onHash: OnHash,
) => deliverHash(dialoguePaths.sounds(dialogueNumber, targetLanguage), onHash);

export const fetchChatbotLabelsHash = (onHash: OnHash) => deliverHash(dialoguePaths.labels, onHash);

export const fetchChatbotContentHash = (dialogueNumber: string, language: string, onHash: OnHash) =>
  deliverHash(dialoguePaths.content(dialogueNumber, language), onHash);

export const fetchChatbotMappingHash = (
  dialogueNumber: string,
  targetLanguage: string,
  incompleteLanguages: readonly string[],
  onHash: OnHash,
) =>
  deliverHash(dialoguePaths.mapping(dialogueNumber, targetLanguage, incompleteLanguages), onHash);

/** Until the new part has come, the old one serves; a learner may be in the middle of the dialogue. */
const fetchIfStale =
  (
    storedHash: StoredHash | undefined,
    lookUp: (onHash: OnHash) => void,
    part: AppThunk<Promise<unknown>>,
  ): AppThunk =>
  (dispatch, getState) => {
    // A part that was never stored only comes with the whole dialogue.
    if (!storedHash) return;
    const isWanted = watchCourse(getState);
    lookUp(hash => {
      if (hash !== storedHash && isWanted()) void dispatch(part);
    });
  };

/** The learner has a dialogue that works, so nothing is said when a part can't be renewed. */
const QUIETLY = {isShown: false};

export const updateChatbotSoundsIfNeeded =
  (dialogueNumber: string): AppThunk =>
  (dispatch, getState) => {
    const language = selectTargetLanguage(getState());
    dispatch(
      fetchIfStale(
        getChatbotSoundsHash(dialogueNumber)(getState()),
        onHash => fetchChatbotSoundsHash(dialogueNumber, language, onHash),
        fetchChatbotSounds(dialogueNumber, language, QUIETLY),
      ),
    );
  };

export const updateChatbotLabelsIfNeeded = (): AppThunk => (dispatch, getState) => {
  const storedHash = selectChatbotLabelsHash(getState());
  dispatch(fetchIfStale(storedHash, fetchChatbotLabelsHash, fetchChatbotLabels(QUIETLY)));
};

export const updateChatbotSpecificContentIfNeeded =
  (dialogueNumber: string, isNative: boolean): AppThunk =>
  (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    const language = isNative ? nativeLanguage : targetLanguage;
    dispatch(
      fetchIfStale(
        getChatbotContentHash(dialogueNumber, isNative)(getState()),
        onHash => fetchChatbotContentHash(dialogueNumber, language, onHash),
        fetchChatbotContent(dialogueNumber, language, !isNative, QUIETLY),
      ),
    );
  };

export const updateChatbotMappingIfNeeded =
  (dialogueNumber: string): AppThunk =>
  (dispatch, getState) => {
    const language = selectTargetLanguage(getState());
    const incomplete = selectIncompleteLanguages(getState());
    dispatch(
      fetchIfStale(
        getChatbotMappingHash(dialogueNumber)(getState()),
        onHash => fetchChatbotMappingHash(dialogueNumber, language, incomplete, onHash),
        fetchChatbotMapping(dialogueNumber, language, QUIETLY),
      ),
    );
  };

/** Fetches, in the background, the parts of a dialogue that have changed. */
export const updateChatbotContentIfNeeded =
  (dialogueNumber: string): AppThunk =>
  dispatch => {
    dispatch(updateChatbotSoundsIfNeeded(dialogueNumber));
    dispatch(updateChatbotLabelsIfNeeded());
    dispatch(updateChatbotSpecificContentIfNeeded(dialogueNumber, true));
    dispatch(updateChatbotSpecificContentIfNeeded(dialogueNumber, false));
    dispatch(updateChatbotMappingIfNeeded(dialogueNumber));
  };
