import type {Action, Reducer, Store} from '@reduxjs/toolkit';
import {isDeepEqual} from '@/lib/isDeepEqual';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {wait} from '@/lib/wait';
import type {TreeBatch, TreeStorage} from '@/platform/storage/treeStorage';
import {type Migrations, migrate} from './migrate';
import {isDefined, omit, pickIf, type Tree} from './storedValues';
import {collectChanges, joinParts, partsOf, type Split} from './treeParts';

/** What changes in one slice on its way to the device and back. */
export type Transforms = Readonly<
  Record<string, {onSave?: (slice: unknown) => unknown; onLoad?: (slice: unknown) => unknown}>
>;

export type PersisterOptions = {
  storage: TreeStorage;
  /** Keeps values that the app could not use, before it writes over them. */
  setAside(values: TreeBatch): Promise<void>;
  /** Reads the parts of the tree that are kept elsewhere, because they are secret. */
  loadSecrets(): Promise<Tree>;
  migrations: Migrations;
  transforms: Transforms;
  split: Split;
  /** Slices that come once the screens know of the others. */
  later?: readonly string[];
  /** Slices that live in memory only. */
  skip: readonly string[];
  /** Fields, as "slice.field", where null is as good a value as the initial one. */
  nullable?: readonly string[];
  onError(error: unknown): void;
};

type Persister = {
  isRehydrated(): boolean;
  /** Calls the listener when the stored state is in place, but for the later slices. */
  subscribe(listener: () => void): () => void;
  /** Until these are there, too, or can't be read. */
  finished: Promise<void>;
  /** Writes what has changed at once. For when the app may be about to end. */
  flush(): void;
};

const REHYDRATED = 'store/rehydrated';
const META = '#meta';
/** Stands for a storage on which the next write can't build: it replaces everything. */
const NOTHING: Tree = {};
/** After a failed write everything is written again, which is too much to try at every change. */
const RETRY_MS = 10_000;

/** Lets the persister put the stored tree in place. */
export const rehydratable =
  <State, AnyAction extends Action>(
    reducer: Reducer<State, AnyAction>,
  ): Reducer<State, AnyAction> =>
  (state, action) =>
    action.type === REHYDRATED && 'tree' in action
      ? (action.tree as State)
      : reducer(state, action);

function kindOf(value: unknown): string {
  if (Array.isArray(value)) return 'list';
  return value === null ? 'nothing' : typeof value;
}

/** Whether a stored value can stand where the app begins with the initial one. */
const isAlike = (value: unknown, initial: unknown): boolean =>
  initial === null || initial === undefined || kindOf(value) === kindOf(initial);

/**
 * Two levels deep: a stored field replaces the one in memory whole. A field that is not stored keeps its value, and so
 * does one of another kind, which no screen could show.
 */
function mergeStored(
  state: Tree,
  stored: Tree,
  nullable: readonly string[] = [],
  onWrongKind: (slice: string, field: string) => void = () => {},
): Tree {
  const merged = {...state};
  for (const [key, initial] of Object.entries(state)) {
    const slice = stored[key];
    if (isPlainRecord(slice) && isPlainRecord(initial)) {
      const wrong = Object.keys(slice).filter(
        field =>
          !isAlike(slice[field], initial[field]) &&
          !(slice[field] === null && nullable.includes(`${key}.${field}`)),
      );
      for (const field of wrong) onWrongKind(key, field);
      merged[key] = {...initial, ...omit(slice, wrong)};
    } else if (Array.isArray(slice) && Array.isArray(initial)) {
      merged[key] = slice;
    }
  }
  return merged;
}

/** Reads the stored tree into the store, then keeps the device in step with every change. */
export function startPersister(
  store: Pick<Store, 'getState' | 'dispatch' | 'subscribe'>,
  options: PersisterOptions,
): Persister {
  const {storage, migrations, transforms, split, later = [], skip, onError} = options;
  const version = Math.max(...Object.keys(migrations).map(Number));
  const meta = JSON.stringify({version, split});
  const listeners = new Set<() => void>();
  let isRehydrated = false;
  /** The state as the storage has it. Undefined until that is known; before, nothing may be written. */
  let saved: Tree | undefined;
  let retryAt = 0;

  const forStorage = (key: string, slice: unknown) => transforms[key]?.onSave?.(slice) ?? slice;

  function save(): void {
    const state = store.getState() as Tree;
    if (!saved || state === saved) {
      return;
    }
    const replaceAll = saved === NOTHING;
    const changes = new Map<string, string | null>(replaceAll ? [[META, meta]] : []);
    for (const [key, slice] of Object.entries(state)) {
      if (!skip.includes(key) && slice !== saved[key]) {
        const previous = key in saved ? forStorage(key, saved[key]) : undefined;
        collectChanges(previous, forStorage(key, slice), key, split[key] ?? 0, changes);
      }
    }
    saved = state;
    if (changes.size > 0) {
      storage.write(changes, replaceAll).catch(error => {
        // Nobody knows now what is stored, so the next write starts afresh.
        saved = NOTHING;
        retryAt = Date.now() + RETRY_MS;
        setTimeout(flush, RETRY_MS);
        onError(error);
      });
    }
  }

  function flush(): void {
    try {
      save();
    } catch (error) {
      onError(error);
    }
  }

  function saveUnlessWaiting(): void {
    if (Date.now() >= retryAt) {
      flush();
    }
  }

  /** Puts stored slices in place. Gives those that can stay as they are stored, as the app now has them. */
  function place(
    stored: ReadonlyMap<string, string>,
    secrets: Tree,
    unusable: Map<string, string | null>,
  ): Tree {
    const initial = store.getState() as Tree;
    /** Slices that are stored in another way than they would be saved now. */
    const outdated: string[] = [];
    const {[META]: storedMeta, ...slices} = joinParts(stored, (path, error) => {
      unusable.set(path, stored.get(path) ?? null);
      onError(new Error(`The stored "${path}" can't be read`, {cause: error}));
    });
    Object.assign(slices, pickIf(isDefined, initial, [...unusable.keys()]));
    for (const [key, {onLoad, onSave}] of Object.entries(transforms)) {
      const slice = slices[key];
      if (!isAlike(slice, initial[key])) continue;
      if (onSave && !isDeepEqual(onSave(slice), slice)) outdated.push(key);
      if (onLoad) slices[key] = onLoad(slice);
    }
    // Without a version the tree counts as a current one: an old migration would empty half of it.
    const storedVersion = isPlainRecord(storedMeta) ? Number(storedMeta.version) : version;
    const setAside = (failed: string[], error: Error) => {
      for (const [path, text] of partsOf(stored, failed)) {
        unusable.set(path, text);
      }
      onError(error);
    };
    const onFailure = (failed: string[], cause: unknown) =>
      setAside(failed, new Error(`The stored ${failed.join(', ')} can't be updated`, {cause}));
    const tree = migrate(slices, storedVersion, migrations, onFailure, initial);
    const merged = mergeStored(initial, tree, options.nullable, (slice, field) =>
      setAside([slice], new Error(`The stored ${slice}.${field} is of another kind`)),
    );
    store.dispatch({type: REHYDRATED, tree: mergeStored(merged, secrets)});
    return omit(store.getState() as Tree, outdated);
  }

  function tellListeners(): void {
    if (isRehydrated) return;
    isRehydrated = true;
    for (const listener of [...listeners]) {
      try {
        listener();
      } catch (error) {
        // The screens are among those that still wait.
        onError(error);
      }
    }
  }

  /** Puts the stored state in place, and tells how the storage stands to it. */
  async function load() {
    const [early, secrets] = await Promise.all([
      storage.load(later),
      options.loadSecrets().catch(error => {
        onError(error);
        return {};
      }),
    ]);
    const unusable = new Map<string, string | null>();
    const isCurrent = early.get(META) === meta;
    // What an update changes may concern all slices at once.
    const first = isCurrent || early.size === 0 ? early : await storage.load();
    const known = first.size > 0 ? place(first, secrets, unusable) : {};
    if (isCurrent && later.length > 0) {
      tellListeners();
      const whole = place(partsOf(await storage.load(), later), {}, unusable);
      for (const key of later) {
        if (key in whole) known[key] = whole[key];
        else delete known[key];
      }
    }
    return {unusable, known: isCurrent && unusable.size === 0 ? known : NOTHING};
  }

  async function start(): Promise<void> {
    const loaded = await load().catch(onError);
    tellListeners();
    // The app runs without what it can't read, and writes nothing over it.
    if (!loaded) return;
    // After an update everything may be written anew. The first screen comes before.
    await wait(0);
    if (loaded.unusable.size > 0) await options.setAside(loaded.unusable).catch(onError);
    saved = loaded.known;
    flush();
    store.subscribe(saveUnlessWaiting);
  }

  const finished = start();

  return {
    isRehydrated: () => isRehydrated,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    finished,
    flush,
  };
}
