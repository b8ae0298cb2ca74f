import {DEFAULT_LABELS, SINGULAR_LABELS} from '@/store/defaults/defaultLabels';
import {formatLabel, type LabelArgument} from './formatLabel';
import {getLabel} from './getLabel';
import type {CountedKey, Labels} from './labels';

type PluralPair = {readonly singular?: string; readonly plural?: string};

/**
 * Takes the singular text for exactly the number 1, else the plural, and fills in the count, or the
 * arguments where the text shows something else.
 */
export function pluralLabel(
  {singular, plural}: PluralPair,
  count: number | string,
  ...args: readonly LabelArgument[]
): string {
  const text = count === 1 ? singular || plural : plural;
  return formatLabel(text, ...(args.length > 0 ? args : [count]));
}

/** A language that has no singular of its own shows its plural, not the English singular. */
export function getPluralPair(labels: Labels, key: CountedKey): PluralPair {
  const plural = getLabel(labels, key);
  const builtIn: Labels = DEFAULT_LABELS;
  const singular = labels[`${key}_singular`];
  return {
    plural,
    singular: singular || (plural === builtIn[key] ? SINGULAR_LABELS[`${key}_singular`] : plural),
  };
}
