import type {RootState} from '@/store/rootReducer';
import {getSpecificChatbot} from '../dialogue-trainer/selectors';

const CONTENT_TYPE_CB_CONTENT_TARGET = 'cb-content-target';
const CONTENT_TYPE_CB_CONTENT_NATIVE = 'cb-content-native';
const CONTENT_TYPE_CB_MAPPING = 'cb-mapping';
const CONTENT_TYPE_CB_SOUNDS = 'chatbot-sounds';
const CONTENT_TYPE_CB_LABELS = 'cb-labels';

export const chatbotContentTypes = [
  CONTENT_TYPE_CB_CONTENT_TARGET,
  CONTENT_TYPE_CB_CONTENT_NATIVE,
  CONTENT_TYPE_CB_MAPPING,
  CONTENT_TYPE_CB_SOUNDS,
  CONTENT_TYPE_CB_LABELS,
] as const;

/** Stands for the hash of a part that was never stored. */
export const NON_EXISTANT_HASH = 'non-existant-hash';

export type StoredHash = string | number | null;
type RecordsOfPart =
  'chatbotMapping' | 'chatbotNativeContent' | 'chatbotSounds' | 'chatbotTargetContent';

const hashOf =
  (records: RecordsOfPart, dialogueNumber: string) =>
  ({chatbot}: RootState): StoredHash =>
    getSpecificChatbot(chatbot[records], dialogueNumber)?.hash ?? null;

export const getChatbotSoundsHash = (dialogueNumber: string) =>
  hashOf('chatbotSounds', dialogueNumber);
export const getChatbotMappingHash = (dialogueNumber: string) =>
  hashOf('chatbotMapping', dialogueNumber);
export const getChatbotContentHash = (dialogueNumber: string, isNative: boolean) =>
  hashOf(isNative ? 'chatbotNativeContent' : 'chatbotTargetContent', dialogueNumber);
/** The texts are the same for all dialogues. */
export const selectChatbotLabelsHash = ({chatbot}: RootState): string | undefined =>
  chatbot.chatbotLabels?.hash;

/** What tells of each part of a dialogue whether the storage holds a newer one; null for a missing part. */
export const getChatbotHashes =
  (dialogueNumber: string) =>
  (state: RootState): Record<(typeof chatbotContentTypes)[number], StoredHash> => ({
    [CONTENT_TYPE_CB_CONTENT_TARGET]: getChatbotContentHash(dialogueNumber, false)(state),
    [CONTENT_TYPE_CB_CONTENT_NATIVE]: getChatbotContentHash(dialogueNumber, true)(state),
    [CONTENT_TYPE_CB_MAPPING]: getChatbotMappingHash(dialogueNumber)(state),
    [CONTENT_TYPE_CB_SOUNDS]: getChatbotSoundsHash(dialogueNumber)(state),
    [CONTENT_TYPE_CB_LABELS]: selectChatbotLabelsHash(state) ?? null,
  });
