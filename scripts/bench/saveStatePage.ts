import {configureStore} from '@reduxjs/toolkit';
import {createTreeStorage} from '@/platform/storage/treeStorage';
import {rehydratable, startPersister} from '@/store/persistence/startPersister';
import type {Tree} from '@/store/persistence/storedValues';

const UNITS = 60;
const SOUNDS_PER_UNIT = 150;
const CONTENT_MAPS = [
  'targetWords',
  'localeWords',
  'targetSentences',
  'localeSentences',
  'targetDialogues',
  'localeDialogues',
  'writtenNumbers',
  'localeWrittenNumbers',
  'characters',
];

const numbered = <Value>(count: number, value: (i: number) => Value) =>
  Object.fromEntries(Array.from({length: count}, (_, i) => [`a${i}`, value(i)]));

const unitContent = (): Tree => ({
  ...Object.fromEntries(
    CONTENT_MAPS.map(map => [
      map,
      numbered(60, i => ({original: `a sentence to learn ${i}`, transcript: 'transcript'})),
    ]),
  ),
  unitSounds: numbered(SOUNDS_PER_UNIT, i => `unit_sounds/a${i}.mp3`),
});

function withUnit(contentData: Tree, unit: number): Tree {
  const content = unitContent();
  return Object.fromEntries(
    Object.keys(content).map(map => [
      map,
      {...(contentData[map] as Tree), [unit]: {content: content[map]}},
    ]),
  );
}

function sampleState(): Tree {
  let contentData: Tree = {};
  for (let unit = 1; unit <= UNITS; unit++) {
    contentData = withUnit(contentData, unit);
  }
  return {
    ...Object.fromEntries(
      Array.from({length: 27}, (_, i) => [`slice${i}`, numbered(40, n => `value ${n}`)]),
    ),
    contentData,
    global: {globalLabels: numbered(2357, () => 'A text of the interface')},
  };
}

async function measure() {
  const store = configureStore({
    reducer: rehydratable((state: Tree = sampleState(), action: {type: string; slices?: Tree}) => ({
      ...state,
      ...action.slices,
    })),
    middleware: defaults => defaults({immutableCheck: false, serializableCheck: false}),
    devTools: false,
  });
  const state = store.getState();
  const errors: unknown[] = [];
  const persister = startPersister(
    // Without subscribing, so that each write can be timed by itself.
    {getState: store.getState, dispatch: store.dispatch, subscribe: () => () => {}},
    {
      storage: createTreeStorage('bench'),
      setAside: async () => {},
      loadSecrets: async () => ({}),
      migrations: {1: {}},
      transforms: {},
      split: {contentData: 2},
      skip: [],
      onError: error => errors.push(error),
    },
  );
  await new Promise<void>(resolve => persister.subscribe(resolve));

  const time = (work: () => void) => {
    const start = performance.now();
    work();
    return performance.now() - start;
  };
  const save = async (slices: Tree) => {
    store.dispatch({type: 'change', slices});
    const duration = time(persister.flush);
    await new Promise(resolve => setTimeout(resolve, 50));
    return duration;
  };

  const smallChanges: number[] = [];
  for (let i = 0; i < 30; i++) {
    smallChanges.push(await save({slice0: {...(state.slice0 as Tree), a0: i}}));
  }
  const unitArrives = await save({contentData: withUnit(state.contentData as Tree, UNITS + 1)});
  let text = '';
  const everything = time(() => {
    text = JSON.stringify(state);
  });
  if (errors.length > 0) {
    throw errors[0];
  }
  return {megabytes: text.length / 1e6, smallChanges, unitArrives, everything};
}

Object.assign(globalThis, {measure});
