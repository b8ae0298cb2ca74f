import {formatLabel, type LabelArgument} from './formatLabel';
import type {Labels} from './labels';

/** A label whose caller brings its own text for when the dictionary has none. */
export type LabelSpec = {readonly key: string; readonly fallback: string};

export function readLabel(
  labels: Labels | null | undefined,
  {key, fallback}: LabelSpec,
  ...args: readonly LabelArgument[]
): string {
  const text: unknown = labels?.[key as keyof Labels];
  return formatLabel(typeof text === 'string' && text ? text : fallback, ...args);
}
