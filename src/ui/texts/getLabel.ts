import {asText} from '@/lib/text';
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import type {Labels} from './labels';

/** The text of a key: the dictionary's, else the built-in English one, else "". */
export function getLabel(
  labels: Labels | null | undefined,
  key: string | null | undefined,
): string {
  if (typeof key !== 'string') {
    return '';
  }
  return asText(labels?.[key]) || asText(DEFAULT_LABELS[key]);
}
