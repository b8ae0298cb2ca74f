import {CONTENT_INDEXES} from '@/lib/constants';

export type ContentPaths = Readonly<{
  targetWordsPath: string;
  targetSentencesPath: string;
  targetDialoguesPath: string;
  targetWrittenNumbersPath: string;
  nativeWordsPath: string;
  nativeSentencesPath: string;
  nativeDialoguesPath: string;
  nativeWrittenNumbersPath: string;
  unitSoundPath: string;
  characterSoundPath: string;
  unitCharacterPath: string;
}>;

export type UnitFileKind = 'words' | 'sentences' | 'dialogues' | 'characters';

/** The storage path of one file of a unit. Storage names units without a leading zero. */
export const unitFilePath = (language: string, kind: UnitFileKind, unit: string): string =>
  `vantu/content/courses/${language}/${kind}/${Number(unit)}.json`;

export const writtenNumbersPath = (language: string) =>
  `vantu/content/courses/${language}/writtenNumbers/writtenNumbers.json`;
const soundsPath = (language: string, archive: string) =>
  `data/zip/sounds/${language}/${archive}.zip`;

/** The files of a unit, in the order of `CONTENT_INDEXES`. Only the sound archive is named by `unit` as it is. */
export const getDownloadContentPaths = (
  targetLanguage: string,
  nativeLanguage: string,
  paddedUnit: string,
  unit: string,
): ContentPaths =>
  Object.freeze({
    targetWordsPath: unitFilePath(targetLanguage, 'words', paddedUnit),
    targetSentencesPath: unitFilePath(targetLanguage, 'sentences', paddedUnit),
    targetDialoguesPath: unitFilePath(targetLanguage, 'dialogues', paddedUnit),
    targetWrittenNumbersPath: writtenNumbersPath(targetLanguage),
    nativeWordsPath: unitFilePath(nativeLanguage, 'words', paddedUnit),
    nativeSentencesPath: unitFilePath(nativeLanguage, 'sentences', paddedUnit),
    nativeDialoguesPath: unitFilePath(nativeLanguage, 'dialogues', paddedUnit),
    nativeWrittenNumbersPath: writtenNumbersPath(nativeLanguage),
    unitSoundPath: soundsPath(targetLanguage, `unit${unit}`),
    characterSoundPath: soundsPath(targetLanguage, 'characters'),
    unitCharacterPath: unitFilePath(targetLanguage, 'characters', paddedUnit),
  });

const ARCHIVES: readonly number[] = [CONTENT_INDEXES.UNIT_SOUNDS, CONTENT_INDEXES.CHARACTER_SOUNDS];
export const isArchive = (index: number): boolean => ARCHIVES.includes(index);
