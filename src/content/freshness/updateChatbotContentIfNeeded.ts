import {BugTracker} from '@/backend/errors/bugTracker';
import type {AppDispatch, AppThunk} from '@/store/rootReducer';
import {
  updateChatbotLabels,
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from '@/store/slices/chatbot';
import {
  fetchChatbotContent,
  fetchChatbotLabels,
  fetchChatbotMapping,
  fetchChatbotSounds,
} from '../dialogue-trainer/fetchChatbot';
import {dialoguePaths} from '../dialogue-trainer/parts';
import {getSpecificChatbot} from '../dialogue-trainer/selectors';
import {callAction} from '../files/callAction';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {
  type ChatbotHashRecord,
  CONTENT_TYPE_CB_CONTENT_NATIVE,
  CONTENT_TYPE_CB_CONTENT_TARGET,
  CONTENT_TYPE_CB_LABELS,
  CONTENT_TYPE_CB_MAPPING,
  CONTENT_TYPE_CB_SOUNDS,
  RECORDS_OF,
} from './chatbotHashes';

/** Stands for a part that was never stored; only a download of the whole dialogue fetches it. */
export const NON_EXISTANT_HASH = 'non-existant-hash';

type StoredHash = string | number;
type OnHash = (hash: string) => void;
type Languages = readonly string[];

/**
 * Compares each part of a dialogue with the storage and fetches the stale ones again, in the
 * background. Until a new part has come, the old one serves.
 */
export function updateChatbotContentIfNeeded(
  dialogueNumber: string,
  targetLanguage: string,
  nativeLanguage: string,
  dispatch: AppDispatch,
  storedHashes: ChatbotHashRecord,
  incompleteLanguages: Languages,
): void {
  const stored = (type: keyof ChatbotHashRecord) => storedHashes[type] || NON_EXISTANT_HASH;
  try {
    updateChatbotSoundsIfNeeded(
      dialogueNumber,
      stored(CONTENT_TYPE_CB_SOUNDS),
      targetLanguage,
      dispatch,
    );
    updateChatbotLabelsIfNeeded(stored(CONTENT_TYPE_CB_LABELS), dispatch);
    updateChatbotSpecificContentIfNeeded(
      dialogueNumber,
      stored(CONTENT_TYPE_CB_CONTENT_NATIVE),
      nativeLanguage,
      true,
      dispatch,
    );
    updateChatbotSpecificContentIfNeeded(
      dialogueNumber,
      stored(CONTENT_TYPE_CB_CONTENT_TARGET),
      targetLanguage,
      false,
      dispatch,
    );
    updateChatbotMappingIfNeeded(
      dialogueNumber,
      stored(CONTENT_TYPE_CB_MAPPING),
      dispatch,
      targetLanguage,
      incompleteLanguages,
    );
  } catch (error) {
    BugTracker.notify(error);
  }
}

export function updateChatbotSoundsIfNeeded(
  dialogueNumber: string,
  storedHash: StoredHash,
  targetLanguage: string,
  dispatch: AppDispatch,
): void {
  fetchChatbotSoundsHash(dialogueNumber, targetLanguage, hash => {
    if (!isStale(storedHash, hash)) return;
    dispatch(markStale(CONTENT_TYPE_CB_SOUNDS, dialogueNumber));
    void callAction(dispatch, fetchChatbotSounds(dialogueNumber, targetLanguage));
  });
}

export function updateChatbotLabelsIfNeeded(storedHash: StoredHash, dispatch: AppDispatch): void {
  fetchChatbotLabelsHash(hash => {
    if (!isStale(storedHash, hash)) return;
    dispatch(updateChatbotLabels(null));
    void callAction(dispatch, fetchChatbotLabels());
  });
}

export function updateChatbotSpecificContentIfNeeded(
  dialogueNumber: string,
  storedHash: StoredHash,
  language: string,
  isNative: boolean,
  dispatch: AppDispatch,
): void {
  const type = isNative ? CONTENT_TYPE_CB_CONTENT_NATIVE : CONTENT_TYPE_CB_CONTENT_TARGET;
  fetchChatbotContentHash(dialogueNumber, language, hash => {
    if (!isStale(storedHash, hash)) return;
    dispatch(markStale(type, dialogueNumber));
    void callAction(dispatch, fetchChatbotContent(dialogueNumber, language, !isNative));
  });
}

export function updateChatbotMappingIfNeeded(
  dialogueNumber: string,
  storedHash: StoredHash,
  dispatch: AppDispatch,
  targetLanguage: string,
  incompleteLanguages: Languages,
): void {
  fetchChatbotMappingHash(dialogueNumber, targetLanguage, incompleteLanguages, hash => {
    if (!isStale(storedHash, hash)) return;
    dispatch(markStale(CONTENT_TYPE_CB_MAPPING, dialogueNumber));
    void dispatch(fetchChatbotMapping(dialogueNumber, targetLanguage));
  });
}

const isStale = (storedHash: StoredHash, hash: string) =>
  storedHash !== NON_EXISTANT_HASH && storedHash !== hash;

const WRITERS = {
  [CONTENT_TYPE_CB_CONTENT_TARGET]: updateChatbotTargetContent,
  [CONTENT_TYPE_CB_CONTENT_NATIVE]: updateChatbotNativeContent,
  [CONTENT_TYPE_CB_MAPPING]: updateChatbotMapping,
  [CONTENT_TYPE_CB_SOUNDS]: updateChatbotSounds,
};

/** No hash of the storage is the number 1, so a part whose new download fails is stale the next time, too. */
const markStale =
  (type: keyof typeof WRITERS, dialogueNumber: string): AppThunk =>
  (dispatch, getState) => {
    const record = getSpecificChatbot(getState().chatbot[RECORDS_OF[type]], dialogueNumber);
    if (record) dispatch(WRITERS[type]({...record, hash: 1}));
  };

/** The lookup reports its own failures; then there is nothing to compare. */
function deliverHash(path: string, onHash: OnHash): void {
  fetchFirebaseContent(path)
    .then(
      ({hashKey, hash}) => onHash(hashKey ?? hash ?? ''),
      () => {},
    )
    .catch(BugTracker.notify);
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
  incompleteLanguages: Languages,
  onHash: OnHash,
) =>
  deliverHash(dialoguePaths.mapping(dialogueNumber, targetLanguage, incompleteLanguages), onHash);
