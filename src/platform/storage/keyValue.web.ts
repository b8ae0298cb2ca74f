import {inspect} from '../browser/inspect.web';
import type {KeyValue} from '../types';

export type {KeyValue};

/** Each store has its own prefix in the page's local storage. */
export function createKeyValue(name: string): KeyValue {
  const prefix = `${name}/`;
  return {
    getString: key => localStorage.getItem(prefix + key) ?? undefined,
    set: (key, value) => localStorage.setItem(prefix + key, value),
    delete: key => localStorage.removeItem(prefix + key),
    keys: () =>
      Object.keys(localStorage)
        .filter(key => key.startsWith(prefix))
        .map(key => key.slice(prefix.length)),
  };
}

inspect({
  get keyValues() {
    return {...localStorage};
  },
});
