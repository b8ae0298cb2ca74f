import {z} from 'zod';
import {selectIncompleteLanguages} from '@/config/remote/selectors';
import type {RootState} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {
  type ChatbotContentRecord,
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from '@/store/slices/chatbot';
import {LESSON} from '../download/contentSchemas';
import type {ContentFile, FetchedFile} from '../files/downloadFiles';
import {dialoguePaths} from './parts';
import {dialogueSoundsFolder, getSpecificChatbot} from './selectors';

const ORDER = z.array(z.looseObject({id: z.string()}));

/** The files of a dialogue. It goes by its place in the list, "01" for the first. */
export function dialogueFiles(
  state: RootState,
  dialogueNumber: string,
  /** Where the learner's own language has no translations, they may come in another one. */
  translation = selectLanguageState(state).nativeLanguage,
): ContentFile[] {
  const {targetLanguage} = selectLanguageState(state);
  const {chatbotMapping, chatbotNativeContent, chatbotSounds, chatbotTargetContent} = state.chatbot;

  const keptIn = (records: ChatbotContentRecord[], store: typeof updateChatbotMapping) => ({
    storedHash: getSpecificChatbot(records, dialogueNumber)?.hash,
    keep: ({content, hash, size}: FetchedFile) => store({content, dialogueNumber, hash, size}),
  });
  return [
    {
      path: dialoguePaths.mapping(dialogueNumber, targetLanguage, selectIncompleteLanguages(state)),
      schema: ORDER,
      ...keptIn(chatbotMapping, updateChatbotMapping),
    },
    {
      path: dialoguePaths.sounds(dialogueNumber, targetLanguage),
      folder: dialogueSoundsFolder(dialogueNumber),
      ...keptIn(chatbotSounds, updateChatbotSounds),
    },
    {
      path: dialoguePaths.content(dialogueNumber, targetLanguage),
      schema: LESSON,
      ...keptIn(chatbotTargetContent, updateChatbotTargetContent),
    },
    {
      path: dialoguePaths.content(dialogueNumber, translation),
      schema: LESSON,
      ...keptIn(chatbotNativeContent, updateChatbotNativeContent),
    },
  ];
}
