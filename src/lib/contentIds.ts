/** Names a grammar page or culture note: "0101", in a unique course "enth0101". */
export type LessonKey = string;
export type LessonKeyParts = {prefix: string; unit: string; lesson: string};
/** Names a word, sentence or dialogue line and its sound: "a0101000", in a unique course "enth0101000". */
export type ContentId = string;
export type ContentIdParts = LessonKeyParts & {
  /** Three digits, of which the first tells the kind. */
  item: string;
  kind: 'word' | 'sentence' | 'dialogue';
};

const LETTERS_AND_DIGITS = /^([a-z]*)(\d+)$/i;
const KINDS = ['word', 'sentence', 'dialogue'] as const;

export function parseLessonKey(key: LessonKey): LessonKeyParts | null {
  const [, prefix = '', digits = ''] = LETTERS_AND_DIGITS.exec(key) ?? [];
  if (digits.length < 4) return null;
  return {prefix, unit: digits.slice(0, -2), lesson: digits.slice(-2)};
}

export function parseContentId(id: ContentId): ContentIdParts | null {
  const [, prefix = '', digits = ''] = LETTERS_AND_DIGITS.exec(id) ?? [];
  const item = digits.slice(-3);
  const kind = KINDS[Number(item[0])];
  if (digits.length < 7 || !kind) return null;
  return {prefix, unit: digits.slice(0, -5), lesson: digits.slice(-5, -3), item, kind};
}

/** The unit and lesson of a content id, both empty when it is none. */
export function getUnitAndLessonFormWordId(
  wordId: string,
  isUniqueCourse: boolean,
): {unitId: string; lessonId: string} {
  if (typeof wordId !== 'string' || typeof isUniqueCourse !== 'boolean') {
    throw new Error('Invalid input: wordId must be a string and isUniqueCourse must be a boolean');
  }
  const parts = parseContentId(wordId);
  return {unitId: parts?.unit ?? '', lessonId: parts?.lesson ?? ''};
}

/** Only unique courses carry the language pair in their keys. */
export const getFormattedUnitAndLessonID = (
  unit: string,
  lesson: string,
  native: string,
  target: string,
  isUniqueCourse: boolean,
): string => (isUniqueCourse ? native + target : '') + unit + lesson;

/** A unit has one culture note, filed as its first lesson. */
export const getFormattedCultureNoteUnitID = (
  unit: string,
  native: string,
  target: string,
  isUniqueCourse: boolean,
): string => getFormattedUnitAndLessonID(unit, '01', native, target, isUniqueCourse);

/** Routes may hold a unique course's unit behind its language pair, "en_th01". */
export const formatUniqueCourseUnitID = (unitId: string, native: string, target: string): string =>
  unitId.replace(`${native}_${target}`, '');
