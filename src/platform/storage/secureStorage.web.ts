const values = new Map<string, string>();

/** Any script of the page could read a browser's storage, so credentials only live in memory. */
export const secureStorage = {
  get: async (key: string): Promise<string | null> => values.get(key) ?? null,
  set: async (key: string, value: string): Promise<void> => {
    values.set(key, value);
  },
  delete: async (key: string): Promise<void> => {
    values.delete(key);
  },
};
