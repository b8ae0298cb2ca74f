import {createMMKV} from 'react-native-mmkv';
import type {TreeBatch, TreeStorage} from '../types';
import {journaled} from './journaled';

export type {TreeBatch, TreeStorage};

export function createTreeStorage(name: string): TreeStorage {
  const store = createMMKV({id: name, recoveryStrategy: 'recover-on-error'});
  return journaled({
    getString: key => store.getString(key),
    set: (key, value) => store.set(key, value),
    delete: key => {
      store.remove(key);
    },
    keys: () => store.getAllKeys(),
  });
}
