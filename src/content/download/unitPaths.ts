/** The storage names units without a leading zero. */
export const unitFilePath = (
  language: string,
  kind: 'words' | 'sentences' | 'dialogues' | 'characters',
  unit: string,
): string => `vantu/content/courses/${language}/${kind}/${Number(unit)}.json`;

const writtenNumbersPath = (language: string): string =>
  `vantu/content/courses/${language}/writtenNumbers/writtenNumbers.json`;

const soundsPath = (language: string, archive: string): string =>
  `data/zip/sounds/${language}/${archive}.zip`;

/** The files of a unit, in the order of `CONTENT_INDEXES`. Only the sound archive is named by `unit` as it is. */
export const getDownloadContentPaths = (
  targetLanguage: string,
  nativeLanguage: string,
  paddedUnit: string,
  unit: string,
) =>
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
