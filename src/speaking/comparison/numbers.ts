/** A unit's numbers: mostly digits with their word, "21": "twenty-one", but also signs like "½". */
export type WrittenNumbers = Readonly<Record<string, unknown>>;
export type NumberMode = 'keep' | 'toWords' | 'toDigits';

const DIGITS = /^[0-9]+$/;
const CLOCK_TIME = /^([0-9]{1,2})(?::([0-9]{2})|\.00)(\p{P}*)$/u;

/** Under which two spellings of a number meet. */
const lookupForm = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')
    .toLowerCase();

/** Writes the numbers of a text as words, or words as numbers, as far as the table knows them. */
export function normalizeNumberTokens(
  text: string | null | undefined,
  mode: NumberMode,
  writtenNumbers: WrittenNumbers | null | undefined,
): string {
  if (!text) return '';
  if (mode === 'keep') return text;
  const entries = Object.entries(writtenNumbers ?? {}).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string' && entry[1] !== '',
  );
  const read = mode === 'toWords' ? wordReader(entries) : digitReader(entries);
  return text
    .split(/(\s+)/)
    .map(piece => (piece.trim() ? read(piece) : piece))
    .join('')
    .replace(/\s+/g, ' ')
    .trim();
}

function digitReader(entries: [string, string][]): (token: string) => string {
  const digits = new Map(entries.map(([key, word]) => [lookupForm(word), key]));
  return token => digits.get(lookupForm(token)) ?? token;
}

function wordReader(entries: [string, string][]): (token: string) => string {
  const words = new Map(entries);
  const signs = new Map(
    entries
      .filter(([key]) => !DIGITS.test(key))
      .map(([key, word]) => [lookupForm(key), lookupForm(word)]),
  );
  const spell = (digits: string) =>
    words.get(digits) ?? [...digits].map(digit => words.get(digit) ?? digit).join(' ');

  return token => {
    if (DIGITS.test(token)) return spell(token);
    const sign = signs.get(lookupForm(token));
    if (sign !== undefined) return sign;
    const [, hours, minutes = '00', punctuation] = CLOCK_TIME.exec(token) ?? [];
    if (hours === undefined || Number(hours) > 24 || Number(minutes) > 59) return token;
    const spoken = [Number(hours), ...(Number(minutes) > 0 ? [Number(minutes)] : [])];
    return spoken.map(number => spell(String(number))).join(' ') + punctuation;
  };
}
