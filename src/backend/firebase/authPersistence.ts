import * as auth from 'firebase/auth';
import {createKeyValue} from '@/platform/storage/keyValue';

type AsyncStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

// The phone's build of the library has this function, its public types do not.
const {getReactNativePersistence} = auth as unknown as {
  getReactNativePersistence(store: AsyncStore): auth.Persistence;
};

const store = createKeyValue('firebase-auth');

export const authPersistence = getReactNativePersistence({
  getItem: async key => store.getString(key) ?? null,
  setItem: async (key, value) => store.set(key, value),
  removeItem: async key => store.delete(key),
});
