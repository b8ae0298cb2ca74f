import {isPlainRecord} from '@/lib/isPlainRecord';
import type {Tree} from './storedValues';

/** How many levels below a slice get values of their own; 0, the default, is one value for the whole slice. */
export type Split = Readonly<Record<string, number>>;

const SEPARATOR = '\u0001';

/**
 * Collects the stored values that differ between two states of a slice. Unchanged parts are known by their reference,
 * so what did not change costs nothing, whatever its size.
 */
export function collectChanges(
  previous: unknown,
  next: unknown,
  path: string,
  depth: number,
  changes: Map<string, string | null>,
): void {
  if (previous === next) {
    return;
  }
  if (depth === 0 || !isPlainRecord(next)) {
    dropParts(previous, path, depth, changes);
    changes.set(path, JSON.stringify(next) ?? null);
    return;
  }
  const old = isPlainRecord(previous) ? previous : {};
  if (previous !== undefined && !isPlainRecord(previous)) {
    changes.set(path, null);
  }
  const keys = Object.keys(next);
  if (keys.length === 0) {
    // A filled record is known by its parts; without this an emptied one would be forgotten, and its old value return.
    changes.set(path, '{}');
  }
  for (const key of Object.keys(old)) {
    if (!(key in next)) {
      dropParts(old[key], path + SEPARATOR + key, depth - 1, changes);
    }
  }
  for (const key of keys) {
    collectChanges(old[key], next[key], path + SEPARATOR + key, depth - 1, changes);
  }
}

function dropParts(
  previous: unknown,
  path: string,
  depth: number,
  changes: Map<string, string | null>,
): void {
  changes.set(path, null);
  if (depth > 0 && isPlainRecord(previous)) {
    for (const key of Object.keys(previous)) {
      dropParts(previous[key], path + SEPARATOR + key, depth - 1, changes);
    }
  }
}

/** Puts the stored values together again. One that can't be read is left out and handed to `onBroken`. */
export function joinParts(
  stored: ReadonlyMap<string, string>,
  onBroken: (path: string, error: unknown) => void,
): Tree {
  const tree: Tree = {};
  // Sorted, a record comes before its parts.
  for (const path of [...stored.keys()].sort()) {
    const parents = path.split(SEPARATOR);
    const key = parents.pop() ?? '';
    try {
      const value: unknown = JSON.parse(stored.get(path) ?? 'null');
      let record = tree;
      for (const parent of parents) {
        const inner = record[parent];
        const child = isPlainRecord(inner) ? inner : {};
        record[parent] = child;
        record = child;
      }
      record[key] = value;
    } catch (error) {
      onBroken(path, error);
    }
  }
  return tree;
}

/** The stored values of the named slices. */
export function partsOf(
  stored: ReadonlyMap<string, string>,
  slices: readonly string[],
): ReadonlyMap<string, string> {
  return new Map([...stored].filter(([path]) => slices.includes(path.split(SEPARATOR)[0] ?? '')));
}
