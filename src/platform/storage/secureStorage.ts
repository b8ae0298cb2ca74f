import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store';

/** For credentials: the phone's keystore encrypts what stands here. Keys: letters, digits, ".-_". */
export const secureStorage = {
  get: (key: string): Promise<string | null> => getItemAsync(key),
  set: (key: string, value: string): Promise<void> => setItemAsync(key, value),
  delete: (key: string): Promise<void> => deleteItemAsync(key),
};
