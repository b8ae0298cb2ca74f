/** Scripts that put no spaces between words, so that single characters are compared. */
const DENSE_SCRIPT =
  /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\p{Script=Thai}\p{Script=Khmer}\p{Script=Lao}\p{Script=Myanmar}\p{Script=Tibetan}]/u;
const LETTER_OR_NUMBER = /[\p{L}\p{N}]/u;

export const isDenseScriptChar = (text: string): boolean => DENSE_SCRIPT.test(text);

export const tokenizeWhitespaceWords = (text: string): string[] =>
  text.split(/\s+/).filter(Boolean);

/** Each character of a dense script by itself; other letters and numbers stay together. */
export const tokenizeForComparison = (text: string, locale?: string): string[] =>
  tokenizeWhitespaceWords(text).flatMap(segment => {
    if (graphemeSegmentationAvailable()) {
      return groupLetters(splitIntoGraphemeClusters(segment, locale));
    }
    if (!isDenseScriptChar(segment)) return [segment];
    const characters = [...segment];
    const isMixed = characters.some(
      character => LETTER_OR_NUMBER.test(character) && !isDenseScriptChar(character),
    );
    return isMixed ? groupLetters(characters) : characters;
  });

function groupLetters(characters: string[]): string[] {
  const tokens: string[] = [];
  let run = '';
  const endRun = () => {
    if (run) tokens.push(run);
    run = '';
  };
  for (const character of characters) {
    if (isDenseScriptChar(character)) {
      endRun();
      tokens.push(character);
    } else if (LETTER_OR_NUMBER.test(character)) {
      run += character;
    } else {
      endRun();
    }
  }
  endRun();
  return tokens;
}

let canSegment: boolean | undefined;

/** Phones' JavaScript may lack the segmenter that browsers have. */
export function graphemeSegmentationAvailable(): boolean {
  canSegment ??= probeSegmenter();
  return canSegment;
}

function probeSegmenter(): boolean {
  try {
    return segment('a', 'und')[0] === 'a';
  } catch {
    return false;
  }
}

const segment = (text: string, locale: string): string[] =>
  Array.from(
    new Intl.Segmenter(locale, {granularity: 'grapheme'}).segment(text),
    part => part.segment,
  );

/** The characters as readers count them, each with its marks. */
export const splitIntoGraphemeClusters = (text: string, locale = 'und'): string[] =>
  graphemeSegmentationAvailable() ? segment(text, locale) : [...text];
