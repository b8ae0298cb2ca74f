import {journaled} from './journaled';

/** A store that dies before its nth change, like a phone whose app is killed. */
function mortalStore(values: Map<string, string>, changesLeft: number) {
  const change = (step: () => void) => {
    if (changesLeft-- === 0) throw new Error('killed');
    step();
  };
  return {
    getString: (key: string) => values.get(key),
    set: (key: string, value: string) => change(() => values.set(key, value)),
    delete: (key: string) => change(() => values.delete(key)),
    keys: () => [...values.keys()],
  };
}

const BEFORE = {a: '1', b: '2', c: '3'};

test.each([
  {replaceAll: false, after: {b: '20', c: '3', d: '4'}},
  {replaceAll: true, after: {b: '20', d: '4'}},
])('a batch is there whole or not at all, whenever the app dies ($replaceAll)', async run => {
  const batch = new Map([
    ['a', null],
    ['b', '20'],
    ['d', '4'],
  ]);
  for (let changes = 0, isDone = false; !isDone; changes++) {
    const values = new Map(Object.entries(BEFORE));
    isDone = await journaled(mortalStore(values, changes))
      .write(batch, run.replaceAll)
      .then(
        () => true,
        () => false,
      );
    const reopened = journaled(mortalStore(values, Infinity));
    const expected = changes === 0 ? BEFORE : run.after;
    expect(Object.fromEntries(await reopened.load())).toEqual(expected);
  }
});
