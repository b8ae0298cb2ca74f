import type {Labels} from '@/ui/texts/labels';
import {DEFAULT_LABELS} from './defaultLabels';

/** The texts of one interface language as the content server delivers them. */
export type LabelFile = {
  readonly allIds: readonly string[];
  readonly byId: Readonly<Record<string, {readonly content?: unknown} | undefined>>;
};

/** One delivered text as it is shown. A blank text is no text: it would blank out a button. */
export function normalizeLabelContent(content: unknown): string | undefined {
  if (typeof content !== 'string') {
    return undefined;
  }
  // Files mark a line break with "/n"; older ones with a backslash and an n.
  const text = content.replaceAll('\\', '/').replaceAll('/n', '\n');
  return text.trim() === '' ? undefined : text;
}

export function normalizeFetchedLabels(
  allIds: LabelFile['allIds'],
  byId: LabelFile['byId'] | null | undefined,
): Record<string, string | undefined> {
  const labels: Record<string, string | undefined> = {};
  for (const key of allIds) {
    labels[key] = normalizeLabelContent(byId?.[key]?.content);
  }
  return labels;
}

/** Gives every built-in key that has no text its English one; what the dictionary holds stays. */
export function fillWithDefaultLabels(labels: Labels | null | undefined): Labels {
  const filled: Record<string, string | undefined> = {...labels};
  for (const [key, text] of Object.entries(DEFAULT_LABELS)) {
    filled[key] ??= text;
  }
  return filled;
}

/**
 * The dictionary after a label file has arrived. It starts again from the English texts, so that nothing of the
 * language before remains; a file without its list of keys changes nothing.
 */
export function labelsFromFile(
  file: Partial<LabelFile> | null | undefined,
  current: Labels,
): Labels {
  if (!Array.isArray(file?.allIds)) {
    return current;
  }
  return fillWithDefaultLabels(normalizeFetchedLabels(file.allIds, file.byId));
}
