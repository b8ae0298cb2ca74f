import {DEFAULT_LABELS} from './defaultLabels';
import type {Labels} from './labels';

/** The text of a key: the dictionary's, else the built-in English one, else "". */
export function getLabel(
  labels: Labels | null | undefined,
  key: string | null | undefined,
): string {
  if (typeof key !== 'string') {
    return '';
  }
  return textOrNothing(labels?.[key]) || textOrNothing(DEFAULT_LABELS[key]);
}

function textOrNothing(value: unknown): string {
  return typeof value === 'string' ? value : '';
}
