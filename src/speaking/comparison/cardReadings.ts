const ABBREVIATION = /^\p{L}{1,3}\.$/u;
/** "A4", "3rd" and "-5" are read as they stand. */
const PART_OF_A_NAME = /[\p{L}-][0-9]|[0-9]\p{L}/u;

/**
 * What may be said for the text of a card: the text itself, and for some notes in brackets what they
 * say instead: "It is 10:30 (ten thirty)." may be read "It is ten thirty."
 */
export function cardReadings(text: string): string[] {
  const [, before = '', note = '', after = ''] = /^([^(]*)\(([^)]*)\)(.*)$/su.exec(text) ?? [];
  const inner = note.trim();
  if (!/\p{L}/u.test(inner) || ABBREVIATION.test(inner)) return [text];

  const number = [...before.matchAll(/\S*[0-9]\S*/g)].findLast(
    ([run]) => !PART_OF_A_NAME.test(run),
  );
  if (number) return [text, before.slice(0, number.index) + inner + after];
  const isTranslation = /\s/.test(inner) && before.trim() && /^[\s\p{P}]*$/u.test(after);
  return isTranslation ? [text, inner] : [text];
}
