import type {RootState} from '@/store/rootReducer';
import {getSpecificChatbot} from '../dialogue-trainer/selectors';

export const CONTENT_TYPE_CB_CONTENT_TARGET = 'cb-content-target';
export const CONTENT_TYPE_CB_CONTENT_NATIVE = 'cb-content-native';
export const CONTENT_TYPE_CB_MAPPING = 'cb-mapping';
export const CONTENT_TYPE_CB_SOUNDS = 'chatbot-sounds';
export const CONTENT_TYPE_CB_LABELS = 'cb-labels';

export const chatbotContentTypes = [
  CONTENT_TYPE_CB_CONTENT_TARGET,
  CONTENT_TYPE_CB_CONTENT_NATIVE,
  CONTENT_TYPE_CB_MAPPING,
  CONTENT_TYPE_CB_SOUNDS,
  CONTENT_TYPE_CB_LABELS,
] as const;
type ChatbotContentType = (typeof chatbotContentTypes)[number];

/** The stored hash of each part of a dialogue. The number 1 marks a part whose new download has not come yet. */
export type ChatbotHashRecord = Record<ChatbotContentType, string | number | null | undefined>;

/** Where the store keeps each part; the texts of the dialogue list are shared by all dialogues. */
export const RECORDS_OF = {
  [CONTENT_TYPE_CB_CONTENT_TARGET]: 'chatbotTargetContent',
  [CONTENT_TYPE_CB_CONTENT_NATIVE]: 'chatbotNativeContent',
  [CONTENT_TYPE_CB_MAPPING]: 'chatbotMapping',
  [CONTENT_TYPE_CB_SOUNDS]: 'chatbotSounds',
} as const;

const hashOf =
  (type: keyof typeof RECORDS_OF, dialogueNumber: string) =>
  ({chatbot}: RootState): string | number | null =>
    getSpecificChatbot(chatbot[RECORDS_OF[type]], dialogueNumber)?.hash ?? null;

export const getChatbotSoundsHash = (dialogueNumber: string) =>
  hashOf(CONTENT_TYPE_CB_SOUNDS, dialogueNumber);
export const getChatbotContentHash = (dialogueNumber: string, isNative: boolean) =>
  hashOf(
    isNative ? CONTENT_TYPE_CB_CONTENT_NATIVE : CONTENT_TYPE_CB_CONTENT_TARGET,
    dialogueNumber,
  );
export const selectChatbotLabelsHash = ({chatbot}: RootState): string | undefined =>
  chatbot.chatbotLabels?.hash;

export const getChatbotHashes =
  (dialogueNumber: string) =>
  (state: RootState): ChatbotHashRecord => ({
    [CONTENT_TYPE_CB_CONTENT_TARGET]: getChatbotContentHash(dialogueNumber, false)(state),
    [CONTENT_TYPE_CB_CONTENT_NATIVE]: getChatbotContentHash(dialogueNumber, true)(state),
    [CONTENT_TYPE_CB_MAPPING]: hashOf(CONTENT_TYPE_CB_MAPPING, dialogueNumber)(state),
    [CONTENT_TYPE_CB_SOUNDS]: getChatbotSoundsHash(dialogueNumber)(state),
    [CONTENT_TYPE_CB_LABELS]: selectChatbotLabelsHash(state),
  });
