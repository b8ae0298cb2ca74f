/** Scripts that put no spaces between words, so that single characters are compared. */
const DENSE_SCRIPT =
  /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\p{Script=Thai}\p{Script=Khmer}\p{Script=Lao}\p{Script=Myanmar}\p{Script=Tibetan}]/u;
const LETTER_OR_NUMBER = /[\p{L}\p{N}]/u;

export const isDenseScriptChar = (text: string): boolean => DENSE_SCRIPT.test(text);

export const tokenizeWhitespaceWords = (text: string): string[] =>
  text.split(/\s+/).filter(Boolean);

/** Each character of a dense script by itself; other letters and numbers stay together. */
export const tokenizeForComparison = (text: string): string[] =>
  tokenizeWhitespaceWords(text).flatMap(word => groupLetters(splitIntoGraphemeClusters(word)));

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

/** The "am" of Thai and Lao (ำ, ຳ) is written behind its letter, and yet belongs to it. */
const CLUSTER = /.[\p{M}\u0e33\u0eb3]*/gsu;

/** The characters as readers count them, each with its marks. Phones have no `Intl.Segmenter` for it. */
export const splitIntoGraphemeClusters = (text: string): string[] => text.match(CLUSTER) ?? [];

/** Everywhere, for the rule above needs nothing of the system. */
export const graphemeSegmentationAvailable = (): boolean => true;
