import type {RootState} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectLanguageState} from '@/store/slices/auth';
import {type ContentDataState, contentDataActions} from '@/store/slices/contentData';
import {offlineContentActions, offlineContentSelectors} from '@/store/slices/offlineContent';
import type {ContentFile, FetchedFile} from '../files/downloadFiles';
import {UNIT_SOUNDS, type UnzippedFile} from '../files/unzipFile';
import {CHARACTERS, LESSONS, NUMBERS} from './contentSchemas';
import {soundsOfUnit} from './soundMap';
import {characterSoundsPath, unitFilePath, unitSoundsPath, writtenNumbersPath} from './unitPaths';

type ContentMap = keyof ContentDataState;

/** Each map of the stored content has a setter of its name. */
const setterOf = (map: ContentMap) =>
  contentDataActions[
    `set${map.charAt(0).toUpperCase()}${map.slice(1)}` as `set${Capitalize<ContentMap>}`
  ];

const keptIn = ({contentData}: RootState, map: ContentMap, unit: string) => ({
  storedHash: contentData[map][unit]?.hash,
  keep: ({content, hash, size}: FetchedFile) => setterOf(map)({content, hash, size, unit}),
});

/** The sounds of a unit; those of all units lie in one folder. */
export function unitSoundsFile(state: RootState, unit: string): ContentFile {
  const {keep, storedHash} = keptIn(state, 'unitSounds', unit);
  return {
    path: unitSoundsPath(selectLanguageState(state).targetLanguage, unit),
    folder: UNIT_SOUNDS,
    storedHash,
    keep: file => keep({...file, content: soundsOfUnit(file.content as UnzippedFile[], unit)}),
  };
}

/** The files of a unit of the normal course, each with the map of the stored content that keeps it. */
export function unitFiles(
  state: RootState,
  unit: string,
  /** Where the learner's own language has no translations, they may come in another one. */
  translation = selectLanguageState(state).nativeLanguage,
): ContentFile[] {
  const {nativeLanguage: native, targetLanguage: target} = selectLanguageState(state);
  const hasWriting = selectHasWriting(state);
  const hasCharacterSounds = offlineContentSelectors.selectIsCharacterSoundsDownloaded(state);

  const file = (path: string, schema: ContentFile['schema'], map: ContentMap): ContentFile => ({
    path,
    schema,
    ...keptIn(state, map, unit),
  });
  return [
    file(unitFilePath(target, 'words', unit), LESSONS, 'targetWords'),
    file(unitFilePath(target, 'sentences', unit), LESSONS, 'targetSentences'),
    file(unitFilePath(target, 'dialogues', unit), LESSONS, 'targetDialogues'),
    file(writtenNumbersPath(target), NUMBERS, 'writtenNumbers'),
    file(unitFilePath(translation, 'words', unit), LESSONS, 'localeWords'),
    file(unitFilePath(translation, 'sentences', unit), LESSONS, 'localeSentences'),
    file(unitFilePath(translation, 'dialogues', unit), LESSONS, 'localeDialogues'),
    file(writtenNumbersPath(native), NUMBERS, 'localeWrittenNumbers'),
    unitSoundsFile(state, unit),
    {
      path: characterSoundsPath(target),
      folder: UNIT_SOUNDS,
      isNeeded: hasWriting && !hasCharacterSounds,
      keep: () => offlineContentActions.setIsCharacterSoundsDownloaded(true),
    },
    {
      ...file(unitFilePath(target, 'characters', unit), LESSONS, 'characters'),
      schema: CHARACTERS,
      isNeeded: hasWriting,
    },
  ];
}
