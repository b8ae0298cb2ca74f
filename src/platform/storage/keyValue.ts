import {createMMKV} from 'react-native-mmkv';
import type {KeyValue} from '../types';

export type {KeyValue};

/** Calls with the same name open the same store. */
export function createKeyValue(name: string): KeyValue {
  // Without this strategy a single damaged byte would cost the learner everything in the store.
  const store = createMMKV({id: name, recoveryStrategy: 'recover-on-error'});
  return {
    getString: key => store.getString(key),
    set: (key, value) => store.set(key, value),
    delete: key => {
      store.remove(key);
    },
    keys: () => store.getAllKeys(),
  };
}
