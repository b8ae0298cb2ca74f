import {formatLabel} from './formatLabel';

type PluralPair = {readonly singular?: string; readonly plural?: string};

/** Takes the singular text for exactly the number 1, else the plural, and fills in the count. */
export function pluralLabel({singular, plural}: PluralPair, count: number | string): string {
  const text = count === 1 ? singular || plural : plural;
  return formatLabel(text, count);
}
