import {isDefined, omit, pickIf, type Tree} from './storedValues';

/**
 * What one version changed, slice by slice: each function gets the stored slice (undefined when there is none) and the
 * whole old tree, and returns the new slice; undefined removes it. It never changes what it is given.
 */
// biome-ignore lint/suspicious/noExplicitAny: old versions had other types; each migration says what it expects
export type Migration = Readonly<Record<string, (slice: any, tree: any) => unknown>>;
/** By the version that they lead to. The highest is the app's own. */
export type Migrations = Readonly<Record<number, Migration>>;

/**
 * Brings a stored tree up to date. Slices that a failing migration touches start from their `initial` value; the
 * other migrations still run, and find whole slices instead of building half ones.
 */
export function migrate(
  tree: Tree,
  from: number,
  migrations: Migrations,
  onFailure: (slices: string[], error: unknown) => void,
  initial: Tree = {},
): Tree {
  const due = Object.entries(migrations)
    .map(([version, migration]) => [Number(version), migration] as const)
    .filter(([version]) => version > from)
    .sort(([a], [b]) => a - b);
  return due.reduce((old, [, migration]) => {
    try {
      return apply(migration, old);
    } catch (error) {
      const slices = Object.keys(migration);
      onFailure(slices, error);
      return {...omit(old, slices), ...pickIf(isDefined, initial, slices)};
    }
  }, tree);
}

function apply(migration: Migration, old: Tree): Tree {
  const next = {...old};
  for (const [key, change] of Object.entries(migration)) {
    next[key] = change(old[key], old);
    if (next[key] === undefined) {
      delete next[key];
    }
  }
  return next;
}
