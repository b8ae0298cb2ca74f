import {padToTwoDigits} from '@/lib/unitIds';

export const chatBotUrl = 'vantu/content/chatbots/';

/** The storage paths of a dialogue's parts. A dialogue goes by its place in the list, "01" for the first. */
export const dialoguePaths = {
  labels: `${chatBotUrl}labels/labels.json`,
  sounds: (dialogueNumber: string, targetLanguage: string) =>
    `${chatBotUrl}sounds/${targetLanguage}/chat${padToTwoDigits(dialogueNumber)}.zip`,
  content: (dialogueNumber: string, language: string) =>
    `${chatBotUrl}content/${language}/chat${padToTwoDigits(dialogueNumber)}.json`,
  /** Languages in which some lines are missing have shorter dialogues. */
  mapping: (
    dialogueNumber: string,
    targetLanguage: string,
    incompleteLanguages: readonly string[] | null | undefined,
  ) => {
    const folder = incompleteLanguages?.includes(targetLanguage) ? 'incompleteLanguages/' : '';
    return `${chatBotUrl}mapping/${folder}chat${padToTwoDigits(dialogueNumber)}.json`;
  },
};
