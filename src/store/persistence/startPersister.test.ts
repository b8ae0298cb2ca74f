import {configureStore} from '@reduxjs/toolkit';
import {journaled} from '@/platform/storage/journaled';
import type {TreeBatch, TreeStorage} from '@/platform/storage/treeStorage';
import type {Migrations} from './migrate';
import {type PersisterOptions, rehydratable, startPersister} from './startPersister';
import {omit, type Tree} from './storedValues';
import {joinParts} from './treeParts';

beforeEach(() => {
  jest.useFakeTimers();
});

/** A device that can die between any two of its operations. */
class Device {
  values = new Map<string, string>();
  operations = 0;
  diesAfter = Number.POSITIVE_INFINITY;

  storage = journaled({
    getString: key => this.values.get(key),
    keys: () => [...this.values.keys()],
    set: (key, value) => this.operate(() => this.values.set(key, value)),
    delete: key => this.operate(() => this.values.delete(key)),
  });

  static copyOf(values: ReadonlyMap<string, string>): Device {
    const device = new Device();
    device.values = new Map(values);
    return device;
  }

  private operate(operation: () => void) {
    this.operations += 1;
    if (this.operations > this.diesAfter) {
      throw new Error('dead');
    }
    operation();
  }
}

const INITIAL: Tree = {ui: {x: 0}, a: {p: 1, q: {r: 1}}, list: [], big: {m: {}, n: {}}};

const set = (slices: Tree) => ({type: 'set', slices});

function begin(storage: TreeStorage, options: Partial<PersisterOptions> = {}, initial = INITIAL) {
  const reducer = rehydratable((state: Tree = initial, action: {type: string; slices?: Tree}) =>
    action.type === 'set' ? {...state, ...action.slices} : state,
  );
  const store = configureStore({reducer});
  const errors: unknown[] = [];
  const setAside: TreeBatch[] = [];
  const persister = startPersister(store, {
    storage,
    setAside: async values => {
      setAside.push(values);
    },
    loadSecrets: async () => ({}),
    migrations: {69: {}},
    transforms: {},
    split: {big: 2},
    skip: ['ui'],
    onError: error => errors.push(error),
    ...options,
  });
  return {store, persister, errors, setAside, firstScreen: new Promise<void>(persister.subscribe)};
}

async function start(...args: Parameters<typeof begin>) {
  const started = begin(...args);
  await started.firstScreen;
  // The asynchronous way takes a real turn of the event loop, and there are thousands of starts.
  jest.advanceTimersByTime(0);
  for (let step = 0; step < 5; step++) await Promise.resolve();
  return started;
}

const unexpected = (...details: unknown[]) => {
  throw new Error(details.join(' '));
};
const storedTree = async (device: Device) => {
  const {'#meta': _, ...tree} = joinParts(await device.storage.load(), unexpected);
  return tree;
};
const withoutUi = ({ui: _, ...tree}: Tree) => tree;

test('a death at any moment leaves the state before or after the change', async () => {
  const device = new Device();
  const {store} = await start(device.storage);
  let seed = 1;
  const random = (n: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % n;
  };

  for (let i = 0; i < 300; i++) {
    const before = store.getState();
    const valuesBefore = new Map(device.values);
    const operationsBefore = device.operations;
    const big = {...(before.big as Tree)};
    const map = ['m', 'n', 'o'][random(3)] as string;
    const units = {...(big[map] as Tree)};
    switch (random(4)) {
      case 0:
        big[map] = {};
        break;
      case 1:
        delete big[map];
        break;
      case 2:
        delete units[`0${random(4)}`];
        big[map] = units;
        break;
      default:
        big[map] = {...units, [`0${random(4)}`]: {content: i}};
    }
    store.dispatch(set({big, a: {p: i}}));
    const after = withoutUi(store.getState());
    expect(await storedTree(device)).toEqual(after);

    for (let death = 0; death < device.operations - operationsBefore; death++) {
      const dying = Device.copyOf(valuesBefore);
      const run = await start(dying.storage);
      dying.diesAfter = dying.operations + death;
      run.store.dispatch(set(after));
      await Promise.resolve();
      expect([withoutUi(before), after]).toContainEqual(
        await storedTree(Device.copyOf(dying.values)),
      );
    }
  }
});

test('loads through transforms, then migrations, then a merge two levels deep', async () => {
  const device = new Device();
  await start(
    device.storage,
    {migrations: {10: {}}},
    {a: {p: 5, q: {old: 1}}, gone: {z: 1}, list: [1]},
  );

  const migrations: Migrations = {
    10: {a: () => ({p: 'already done'})},
    23: {a: a => ({...a, seen: [a.p, a.isLoaded]})},
    // As numbers, not as texts: 100 comes after 23.
    100: {a: a => ({...a, seen: [...a.seen, 'last']})},
  };
  const {store} = await start(device.storage, {
    migrations,
    transforms: {
      a: {onLoad: slice => ({...(slice as Tree), isLoaded: true})},
      list: {onLoad: list => [...(list as number[]), 2]},
    },
  });

  expect(store.getState()).toEqual({
    ...INITIAL,
    a: {p: 5, q: {old: 1}, isLoaded: true, seen: [5, true, 'last']},
    list: [1, 2],
  });
  expect(await storedTree(device)).toEqual(withoutUi(store.getState()));
  expect(JSON.parse(device.values.get('#meta') ?? '')).toMatchObject({version: 100});
});

test('secrets join the stored tree, and leave the plain storage where they stood before', async () => {
  const device = new Device();
  await start(device.storage, {}, {...INITIAL, a: {p: 5, secret: 'old'}});
  const transforms = {a: {onSave: (slice: unknown) => omit(slice, ['secret'])}};

  const moved = await start(device.storage, {transforms});
  expect(moved.store.getState().a).toMatchObject({p: 5, secret: 'old'});
  expect(await storedTree(device)).toMatchObject({a: {p: 5, q: {r: 1}}});
  expect([...device.values.values()].join()).not.toContain('old');

  const loadSecrets = async () => ({a: {secret: 'new'}});
  const next = await start(device.storage, {transforms, loadSecrets});
  expect(next.store.getState().a).toEqual({p: 5, q: {r: 1}, secret: 'new'});
  const broken = await start(device.storage, {transforms, loadSecrets: async () => unexpected()});
  expect(broken.store.getState().a).toMatchObject({p: 5});
});

test('a journal that did not arrive whole is dropped', async () => {
  const device = new Device();
  await start(device.storage, {}, {...INITIAL, a: {p: 5}});
  device.values.set('#journal', '{"batch":[["a"');
  const {store, errors} = await start(device.storage);
  store.dispatch(set({list: [2]}));
  expect(errors).toEqual([]);
  expect(await storedTree(device)).toMatchObject({a: {p: 5}, list: [2]});
});

test('a newer version loads as it is', async () => {
  const device = new Device();
  await start(device.storage, {migrations: {70: {}}}, {a: {p: 5}});
  const {store} = await start(device.storage, {migrations: {69: {a: () => ({p: 'migrated'})}}});
  expect(store.getState().a).toEqual({p: 5, q: {r: 1}});
});

test('what the app cannot use is set aside, and the rest survives', async () => {
  const device = new Device();
  await start(
    device.storage,
    {migrations: {1: {}}},
    {a: {p: 5}, list: [1], big: {m: {'01': 1, '02': 2}}},
  );
  device.values.set('list', '[1');

  const {store, errors, setAside} = await start(device.storage, {
    migrations: {
      2: {
        a: () => {
          throw new Error('unexpected');
        },
      },
      3: {big: big => ({...big, n: {'01': 3}})},
    },
  });

  expect(store.getState()).toEqual({...INITIAL, big: {m: {'01': 1, '02': 2}, n: {'01': 3}}});
  expect(errors).toHaveLength(2);
  expect(setAside).toEqual([
    new Map([
      ['list', '[1'],
      ['a', '{"p":5}'],
    ]),
  ]);
});

test('a stored field of another kind counts as missing, and is set aside', async () => {
  const device = new Device();
  const initial = {a: {text: '', list: [], map: {x: 1}, open: null, flag: false}};
  await start(device.storage, {}, initial);
  const broken = '{"text":null,"list":{"0":1},"map":[2],"open":[3],"flag":true,"later":5}';
  device.values.set('a', broken);

  const {store, errors, setAside} = await start(device.storage, {}, initial);
  expect(store.getState().a).toEqual({...initial.a, open: [3], flag: true, later: 5});
  expect(errors).toHaveLength(3);
  expect(setAside).toEqual([new Map([['a', broken]])]);
  expect((await start(device.storage, {}, initial)).errors).toEqual([]);
});

test.each<[string, string, Migrations]>([
  ['cannot be read', '{', {}],
  ['fails its migration', '{}', {2: {a: a => a.missing.field}}],
])('later migrations find the initial value of a slice that %s', async (_, text, failing) => {
  const device = new Device();
  await start(device.storage, {migrations: {1: {}}});
  device.values.set('a', text);
  const {store} = await start(device.storage, {
    migrations: {...failing, 3: {a: a => ({...a, q: {...a?.q, added: 2}})}},
  });
  expect(store.getState().a).toEqual({p: 1, q: {r: 1, added: 2}});
});

test('a learner whose null is right starts without a report and without a write', async () => {
  const device = new Device();
  const initial = {a: {withheld: [], text: ''}};
  const options = {nullable: ['a.withheld']};
  const {store} = await start(device.storage, options, initial);
  store.dispatch(set({a: {withheld: null, text: 'kept'}}));

  const {operations} = device;
  const next = await start(device.storage, options, initial);
  expect(next.store.getState().a).toEqual({withheld: null, text: 'kept'});
  expect([next.errors, next.setAside, device.operations]).toEqual([[], [], operations]);
});

test('the later slices follow the first screen, and what changed meanwhile is kept', async () => {
  const device = new Device();
  const {store: before} = await start(device.storage);
  before.dispatch(set({a: {p: 2}, big: {m: {x: 3}}}));

  const {store, persister, firstScreen} = begin(device.storage, {later: ['big']});
  await firstScreen;
  expect(store.getState()).toMatchObject({a: {p: 2}, big: INITIAL.big});
  store.dispatch(set({list: ['new']}));
  jest.useRealTimers();
  await persister.finished;
  expect(store.getState()).toMatchObject({a: {p: 2}, big: {m: {x: 3}}, list: ['new']});
  expect(await storedTree(device)).toMatchObject({a: {p: 2}, big: {m: {x: 3}}, list: ['new']});

  const updated = begin(device.storage, {
    later: ['big'],
    migrations: {70: {big: () => ({m: {x: 4}})}},
  });
  await updated.firstScreen;
  expect(updated.store.getState().big).toMatchObject({m: {x: 4}});
});

test('nothing is written before the stored state has been read and the screens know of it', async () => {
  const writes: TreeBatch[] = [];
  let finishLoading = (_: Map<string, string>) => {};
  const storage: TreeStorage = {
    load: () =>
      new Promise(resolve => {
        finishLoading = resolve;
      }),
    write: async batch => {
      writes.push(batch);
    },
  };
  const store = configureStore({reducer: rehydratable((state: Tree = INITIAL) => state)});
  const persister = startPersister(store, {
    storage,
    setAside: async () => {},
    loadSecrets: async () => ({}),
    migrations: {69: {}},
    transforms: {},
    split: {},
    skip: ['ui'],
    onError: unexpected,
  });
  store.dispatch({type: 'anything'});
  persister.flush();
  expect(writes).toHaveLength(0);
  expect(persister.isRehydrated()).toBe(false);

  const rehydrated = new Promise<void>(resolve => persister.subscribe(resolve));
  finishLoading(new Map());
  await rehydrated;
  expect(writes).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(0);
  expect([...(writes[0]?.keys() ?? [])]).toEqual(['#meta', 'a', 'list', 'big']);
});

test('after a failed write everything is written again, but not at every change', async () => {
  const writes: [string[], boolean][] = [];
  let isFull = false;
  const storage: TreeStorage = {
    load: async () => new Map(),
    write: async (batch, replaceAll) => {
      writes.push([[...batch.keys()], replaceAll]);
      if (isFull) {
        throw new Error('no space left');
      }
    },
  };
  const {store, errors} = await start(storage);
  writes.length = 0;

  isFull = true;
  store.dispatch(set({list: [1]}));
  await jest.advanceTimersByTimeAsync(0);
  isFull = false;
  store.dispatch(set({list: [2]}));
  expect(writes).toEqual([[['list'], false]]);
  expect(errors).toHaveLength(1);

  await jest.advanceTimersByTimeAsync(10_000);
  expect(writes[1]).toEqual([expect.arrayContaining(['#meta', 'a', 'list']), true]);
});
