import {keepInText} from './recordsInText';
import {
  createKeyValueStoreAdapter,
  createMemoryStorageAdapter,
  createPromiseStorageAdapter,
} from './storageAdapter';

const mockTexts = new Map<string, string>();
jest.mock('./keyValue', () => ({
  createKeyValue: () => ({
    getString: (key: string) => mockTexts.get(key),
    set: (key: string, text: string) => mockTexts.set(key, text),
  }),
}));

/** The phone's; Jest would take the browser's. */
const {createKeptRecords} = jest.requireActual<typeof import('./keptRecords')>('./keptRecords.ts');

test('what a store does not keep is no success', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const full = createKeyValueStoreAdapter({
    getString: () => undefined,
    set: () => {
      throw new Error('full');
    },
    delete: () => {},
  });
  await expect(keepInText(full, 'queue').change([{id: 'a'}])).rejects.toThrow('was not kept');
});

test('changes at the same time lose nothing where a store answers later', async () => {
  const texts = createMemoryStorageAdapter();
  const later = createPromiseStorageAdapter({
    getItem: async key => texts.getItem(key),
    setItem: async (key, text) => texts.setItem(key, text),
    removeItem: async key => texts.removeItem(key),
  });
  const records = keepInText(later, 'queue');
  await Promise.all([records.change([{id: 'a'}]), records.change([{id: 'b'}])]);
  expect(await records.load()).toEqual([{id: 'a'}, {id: 'b'}]);
});

test('records are kept as one text, which may be damaged', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  for (const damaged of ['', 'no json', '{"a":1}']) {
    mockTexts.set('queue', damaged);
    const records = createKeptRecords<{id: string; tries: number}>('store', 'queue');
    expect(await records.load()).toEqual([]);
    await records.change(['a', 'b', 'c'].map(id => ({id, tries: 0})));
    await records.change([{id: 'b', tries: 1}], ['a']);
    expect(await records.has('a')).toBe(false);
    expect(await createKeptRecords('store', 'queue').load()).toEqual([
      {id: 'c', tries: 0},
      {id: 'b', tries: 1},
    ]);
  }
});
