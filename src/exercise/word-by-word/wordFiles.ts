const FOLDER = 'word_by_word';

/** Where the spoken word lies in the document directory. No text can lead out of its folder. */
export const spokenWordPath = (language: string, text: string): string =>
  `${FOLDER}/${oneSegment(language)}/${oneSegment(text)}.mp3`;

/** Whether a stored path is one of these, and not from an odd answer of earlier days. */
export function isSpokenWordPath(path: string, language: string): boolean {
  const folder = `${FOLDER}/${oneSegment(language)}/`;
  return path.startsWith(folder) && !/[/\\]/.test(path.slice(folder.length));
}

const oneSegment = (text: string) =>
  text.replace(/[/\\]/g, encodeURIComponent).replace(/^\.+$/, dots => dots.replaceAll('.', '%2E'));
