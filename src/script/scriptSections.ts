import type {ScriptCell, ScriptContentFile} from '@/content/script/scriptFile';
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import type {LabelKey, Labels} from '@/ui/texts/labels';

export type ScriptSection = {
  characters: ScriptCell[];
  title: string;
  description: string;
  descriptionKey: string;
  /** Tells the sections apart. */
  labelKey: string;
  level: 'group' | 'sub';
  separated: boolean;
};

const builtIn: Labels = DEFAULT_LABELS;

/** An empty text of the dictionary is meant to be empty. */
export const scriptLabel = (labels: Labels | null | undefined, key: LabelKey, otherwise = '') =>
  String(labels?.[key] ?? builtIn[key] ?? otherwise);

export const toScriptSections = (
  {sections}: ScriptContentFile,
  labels: Labels | null | undefined,
): ScriptSection[] =>
  sections.map(({titleKey, descriptionKey, level, separated, cells}) => ({
    characters: cells,
    title: scriptLabel(labels, titleKey as LabelKey),
    description: scriptLabel(labels, descriptionKey as LabelKey),
    descriptionKey,
    labelKey: titleKey,
    level,
    separated,
  }));

/** Cuts the characters into rows; only the last one may be shorter. */
export const toRows = <Item>(items: readonly Item[], columns: number): Item[][] =>
  Array.from({length: Math.ceil(items.length / columns)}, (_, row) =>
    items.slice(row * columns, (row + 1) * columns),
  );
