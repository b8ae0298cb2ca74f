import {asText} from '@/lib/text';
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import type {LabelKey, Labels} from './labels';

/** The text of a key: the dictionary's, else the built-in English one, else "". */
export function getLabel(
  labels: Labels | null | undefined,
  key: LabelKey | null | undefined,
): string {
  if (typeof key !== 'string') {
    return '';
  }
  const builtIn: Labels = DEFAULT_LABELS;
  return asText(labels?.[key]) || asText(builtIn[key]);
}
