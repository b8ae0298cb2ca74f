import {handQueueTo, QUEUE_KEY} from './queueOwner';

function createStorage() {
  const texts = new Map<string, string>();
  /** Dies at the step of this number. */
  let stepsLeft = Number.POSITIVE_INFINITY;
  const step = (change: () => void) => {
    if (stepsLeft-- <= 0) throw new Error('killed');
    change();
  };
  return {
    getString: (key: string) => texts.get(key),
    set: (key: string, text: string) => step(() => texts.set(key, text)),
    delete: (key: string) => step(() => texts.delete(key)),
    keys: () => [...texts.keys()],
    dieAfter: (steps: number) => {
      stepsLeft = steps;
    },
  };
}

test('each learner finds their own waiting writes', () => {
  const storage = createStorage();
  storage.set(QUEUE_KEY, 'from before');
  handQueueTo('ann', storage);
  expect(storage.getString(QUEUE_KEY)).toBe('from before');

  handQueueTo('ben', storage);
  expect(storage.getString(QUEUE_KEY)).toBeUndefined();
  storage.set(QUEUE_KEY, "ben's");

  handQueueTo('ann', storage);
  expect(storage.getString(QUEUE_KEY)).toBe('from before');
  handQueueTo('ben', storage);
  expect(storage.getString(QUEUE_KEY)).toBe("ben's");
});

test.each([0, 1, 2, 3, 4, 5])('a kill after %i steps loses nothing, whoever comes next', steps => {
  for (const next of ['ann', 'ben']) {
    const storage = createStorage();
    handQueueTo('ben', storage);
    storage.set(QUEUE_KEY, "ben's");
    handQueueTo('ann', storage);
    storage.set(QUEUE_KEY, "ann's");

    storage.dieAfter(steps);
    try {
      handQueueTo('ben', storage);
    } catch {
      // killed
    }
    storage.dieAfter(Number.POSITIVE_INFINITY);
    for (const uid of [next, 'ann', 'ben']) {
      handQueueTo(uid, storage);
      expect(storage.getString(QUEUE_KEY)).toBe(`${uid}'s`);
    }
  }
});
