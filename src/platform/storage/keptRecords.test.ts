const mockTexts = new Map<string, string>();
jest.mock('./keyValue', () => ({
  createKeyValue: () => ({
    getString: (key: string) => mockTexts.get(key),
    set: (key: string, text: string) => mockTexts.set(key, text),
  }),
}));

/** The phone's; Jest would take the browser's. */
const {createKeptRecords} = jest.requireActual<typeof import('./keptRecords')>('./keptRecords.ts');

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
