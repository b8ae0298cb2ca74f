/** The storage names units without a leading zero. */
export const unitFilePath = (
  language: string,
  kind: 'words' | 'sentences' | 'dialogues' | 'characters',
  unit: string,
): string => `vantu/content/courses/${language}/${kind}/${Number(unit)}.json`;

export const writtenNumbersPath = (language: string): string =>
  `vantu/content/courses/${language}/writtenNumbers/writtenNumbers.json`;

export const unitSoundsPath = (language: string, unit: string): string =>
  `data/zip/sounds/${language}/unit${unit}.zip`;

export const characterSoundsPath = (language: string): string =>
  `data/zip/sounds/${language}/characters.zip`;
