import {contentDataActions} from '@/store/slices/contentData';
import {grammarAndCultureActions} from '@/store/slices/grammarAndCulture';
import {offlineContentActions} from '@/store/slices/offlineContent';

// Each of these puts one file of a unit into the store. The content may be JSON text.
export const fetchTargetUnitWords = contentDataActions.setTargetWords;
export const fetchTargetUnitSentences = contentDataActions.setTargetSentences;
export const fetchTargetUnitDialogues = contentDataActions.setTargetDialogues;
export const fetchTargetUnitWrittenNumbers = contentDataActions.setWrittenNumbers;
export const fetchLocaleUnitWords = contentDataActions.setLocaleWords;
export const fetchLocaleUnitSentences = contentDataActions.setLocaleSentences;
export const fetchLocaleUnitDialogues = contentDataActions.setLocaleDialogues;
export const fetchLocaleUnitWrittenNumbers = contentDataActions.setLocaleWrittenNumbers;
export const fetchUnitSounds = contentDataActions.setUnitSounds;
export const fetchUnitCharacter = contentDataActions.setCharacters;

export const updateLocaleData = (
  isNative: boolean,
  record: Parameters<typeof contentDataActions.setWrittenNumbers>[0],
) => (isNative ? fetchLocaleUnitWrittenNumbers : fetchTargetUnitWrittenNumbers)(record);

/** From now on the unit can be opened without a download. */
export const shapedDownloadedUnits = offlineContentActions.addDownloadedUnit;
/** The unit is fetched again the next time that it is needed; until then its content stays. */
export const removeSpecificDownloadedUnit = offlineContentActions.removeDownloadedUnit;
export const updateLastLessonType = offlineContentActions.setLastLessonType;
export const updateCultureNoteCategory = grammarAndCultureActions.updateCultureNoteCategory;
export const updateGrammarCategory = grammarAndCultureActions.updateGrammarCategory;
