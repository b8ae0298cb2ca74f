import {weakMapMemoize} from '@reduxjs/toolkit';
import {isPlainRecord} from '@/lib/isPlainRecord';
import type {RootState} from '@/store/rootReducer';
import type {ChatbotContentRecord} from '@/store/slices/chatbot';
import type {UnzippedFile} from '../files/unzipFile';

type LineFields = {
  order?: number;
  isBot?: boolean;
  speaker?: number | string;
  formality?: string | boolean;
  original?: string;
  transcript?: string | null;
};
/** A line of a dialogue, in the target language with its translation. */
export type ChatbotLine = LineFields & {
  id: string;
  index: number;
  translation: string;
  [field: string]: unknown;
};
type MappingEntry = LineFields & {id: string};
type Records = readonly (ChatbotContentRecord | null)[] | null | undefined;

/** Where the sounds of a dialogue lie in the document directory. */
export const dialogueSoundsFolder = (dialogueNumber: string): string =>
  `chatbot_${dialogueNumber}_sounds`;
export const isDialogueSoundsFolder = (name: string): boolean => /^chatbot_.*_sounds$/.test(name);

const NONE: never[] = [];
export const getChatbotState = (state: RootState) => state.chatbot;
/** The numbers of the dialogues whose parts are all on the device. */
export const getDownloadedChatBots = ({chatbot}: RootState): string[] =>
  chatbot.downloadedChatbots ?? NONE;
/** The dialogues that the learner's organisation withholds: "chat00" for the first. */
export const selectRestrictedChatbotUnits = ({chatbot}: RootState): unknown[] =>
  chatbot.restrictedChatbotUnits ?? NONE;

export const getSpecificChatbot = (
  records: Records,
  dialogueNumber: string,
): ChatbotContentRecord | undefined =>
  Array.isArray(records)
    ? records.find(record => record?.dialogueNumber === dialogueNumber)
    : undefined;

/** The order of a dialogue's lines, as it came; null when there is none. */
export const getChatbotMapping = (records: Records, dialogueNumber: string): unknown =>
  getSpecificChatbot(records, dialogueNumber)?.content ?? null;

/** The recordings of a dialogue by line id, with their paths in the document directory. */
export const getChatbotSounds =
  (dialogueNumber: string) =>
  ({chatbot}: RootState): Record<string, string> | null =>
    soundMap(getSpecificChatbot(chatbot.chatbotSounds, dialogueNumber)?.content, dialogueNumber);

const soundMap = weakMapMemoize((files: unknown, dialogueNumber: string) => {
  if (!Array.isArray(files) || files.length === 0) return null;
  const folder = dialogueSoundsFolder(dialogueNumber);
  return Object.fromEntries(
    files.map(({name}: UnzippedFile) => [name.replace('.mp3', ''), `${folder}/${name}`]),
  );
});

/** The lines in their order; null without the texts, empty without the order. */
export const getChatbotContent =
  (dialogueNumber: string) =>
  ({chatbot}: RootState): ChatbotLine[] | null => {
    const target = getSpecificChatbot(chatbot.chatbotTargetContent, dialogueNumber);
    if (!target) return null;
    return mergeLines(
      target.content,
      getSpecificChatbot(chatbot.chatbotNativeContent, dialogueNumber)?.content,
      getChatbotMapping(chatbot.chatbotMapping, dialogueNumber),
    );
  };

const mergeLines = weakMapMemoize(
  (target: unknown, native: unknown, mapping: unknown): ChatbotLine[] => {
    const lineOf = (lines: unknown, id: string) =>
      isPlainRecord(lines) ? (lines[id] as LineFields | undefined) : undefined;
    const entries = (Array.isArray(mapping) ? mapping : NONE) as MappingEntry[];
    return entries.map((entry, index) => ({
      ...lineOf(target, entry.id),
      ...entry,
      index,
      translation: lineOf(native, entry.id)?.original ?? '',
    }));
  },
);
