/*
 * Describes the files of a unit as data: where each lies, how its content is checked or where it
 * is unpacked, whether it is needed, and which action keeps it. Nothing is downloaded or
 * dispatched here; `keep` only builds an action, which the thunks dispatch once the download has
 * succeeded. Paths and needs are read from the state at the time of the call.
 */
import {padToTwoDigits} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectLanguageState} from '@/store/slices/auth';
import {contentDataActions} from '@/store/slices/contentData';
import {offlineContentActions, offlineContentSelectors} from '@/store/slices/offlineContent';
import type {ContentFile} from '../files/downloadFiles';
import {UNIT_SOUNDS} from '../files/unzipFile';
import {CHARACTERS, LESSONS, NUMBERS} from './contentSchemas';
import {unitSoundsContentFromUnzip} from './soundMap';
import {getDownloadContentPaths} from './unitPaths';

/**
 * The setters for words, sentences, dialogues, numbers and characters are all passed as this one
 * type, so they have to accept the same payload.
 */
type Setter = typeof contentDataActions.setTargetWords;

/** A text file of a unit, with the setter of the map that keeps it. */
export const unitFile = (
  path: string,
  schema: ContentFile['schema'],
  setter: Setter,
  unit: string,
): ContentFile => ({
  path,
  schema,
  keep: ({content, hash, size}) => setter({content, hash, size, unit}),
});

/** The sounds of a unit; those of all units lie in one folder. */
export function unitSoundsFile(state: RootState, unit: string): ContentFile {
  // The archive is named by `unit` unchanged: `01` asks for `unit01.zip`, `1` for `unit1.zip`.
  const {nativeLanguage, targetLanguage} = selectLanguageState(state);
  return {
    path: getDownloadContentPaths(targetLanguage, nativeLanguage, padToTwoDigits(unit), unit)
      .unitSoundPath,
    folder: UNIT_SOUNDS,
    // The content of an archive is a list of unpacked files, which is narrowed here to the sounds
    // of this unit before it reaches the store.
    keep: ({content, hash, size}) =>
      contentDataActions.setUnitSounds({
        content: unitSoundsContentFromUnzip(content, unit),
        hash,
        size,
        unit,
      }),
  };
}

/** The files of a unit of the normal course, in the order of `CONTENT_INDEXES`. */
export function unitFiles(
  state: RootState,
  unit: string,
  /** Where the learner's own language has no translations, they may come in another one. */
  translation = selectLanguageState(state).nativeLanguage,
): ContentFile[] {
  const {nativeLanguage, targetLanguage} = selectLanguageState(state);
  const pathsWith = (native: string) =>
    getDownloadContentPaths(targetLanguage, native, padToTwoDigits(unit), unit);
  // Only words, sentences and dialogues follow `translation`. With `es` as native language and
  // `en` as translation, lessons come from `en` but the written numbers still from `es`.
  const paths = {
    ...pathsWith(translation),
    nativeWrittenNumbersPath: pathsWith(nativeLanguage).nativeWrittenNumbersPath,
  };
  // Files that are not needed stay in the list with `isNeeded` false. That keeps the positions
  // fixed and the length at 11, from which `countSteps` takes its total.
  const hasWriting = selectHasWriting(state);
  const hasCharacterSounds = offlineContentSelectors.selectIsCharacterSoundsDownloaded(state);
  const set = contentDataActions;
  return [
    unitFile(paths.targetWordsPath, LESSONS, set.setTargetWords, unit),
    unitFile(paths.targetSentencesPath, LESSONS, set.setTargetSentences, unit),
    unitFile(paths.targetDialoguesPath, LESSONS, set.setTargetDialogues, unit),
    unitFile(paths.targetWrittenNumbersPath, NUMBERS, set.setWrittenNumbers, unit),
    unitFile(paths.nativeWordsPath, LESSONS, set.setLocaleWords, unit),
    unitFile(paths.nativeSentencesPath, LESSONS, set.setLocaleSentences, unit),
    unitFile(paths.nativeDialoguesPath, LESSONS, set.setLocaleDialogues, unit),
    unitFile(paths.nativeWrittenNumbersPath, NUMBERS, set.setLocaleWrittenNumbers, unit),
    unitSoundsFile(state, unit),
    {
      path: paths.characterSoundPath,
      folder: UNIT_SOUNDS,
      isNeeded: hasWriting && !hasCharacterSounds,
      // The content is ignored, since the sounds already lie in the folder. The flag makes
      // `isNeeded` false in later lists, as this archive is the same for every unit of the
      // language.
      keep: () => offlineContentActions.setIsCharacterSoundsDownloaded(true),
    },
    {
      ...unitFile(paths.unitCharacterPath, CHARACTERS, set.setCharacters, unit),
      isNeeded: hasWriting,
    },
  ];
}
