import type {KeyValue} from '@/platform/storage/keyValue';
import {withOlderWrites} from './olderWrites';
import {createMemoryStorage} from './testing';

test('writes that an older version left waiting keep their learners', async () => {
  const texts = new Map([
    ['vantu-db-sdk-offline-queue', JSON.stringify([{id: 'op_2', method: 'lesson'}])],
    ['vantu-db-sdk-offline-queue-owner', 'ann'],
    ['vantu-db-sdk-offline-queue-of-ben', JSON.stringify([{id: 'op_1', method: 'speed'}])],
    ['vantu-db-sdk-offline-queue-of-eve', 'damaged'],
  ]);
  const values: KeyValue = {
    getString: key => texts.get(key),
    set: (key, text) => texts.set(key, text),
    delete: key => texts.delete(key),
    keys: () => [...texts.keys()],
  };
  const records = createMemoryStorage();
  const open = () => withOlderWrites(records, 'vantu-db-sdk-offline-queue', values);
  const taken = [
    {id: 'op_2', method: 'lesson', uid: 'ann'},
    {id: 'op_1', method: 'speed', uid: 'ben'},
  ];
  expect(await open().load()).toEqual(taken);

  // Once sent, they don't come back.
  await records.change([], ['op_1', 'op_2']);
  expect(await open().load()).toEqual([]);
});
