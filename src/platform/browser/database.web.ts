type Use<Result> = (database: IDBDatabase) => Promise<Result>;

/**
 * A database of the browser. Pages in the background lose theirs, in Safari above all: then it is opened
 * anew, and what was asked of it is done once more.
 */
export function createDatabase(name: string, stores: readonly string[]) {
  let opening: Promise<IDBDatabase> | undefined;
  let opened: IDBDatabase | undefined;
  let wasOpen = false;

  const open = () => {
    opening ??= new Promise((resolve, reject) => {
      const request = indexedDB.open(name, 1);
      request.onupgradeneeded = () => {
        if (!wasOpen) {
          for (const store of stores) request.result.createObjectStore(store);
          return;
        }
        // Somebody has deleted what the browser keeps. What the app still writes would be half of it.
        request.transaction?.abort();
        location.reload();
      };
      request.onsuccess = () => {
        opened = request.result;
        wasOpen = true;
        resolve(opened);
      };
      request.onerror = () => {
        opening = undefined;
        reject(request.error);
      };
    });
    return opening;
  };

  return async function use<Result>(run: Use<Result>): Promise<Result> {
    // Started in the same turn where possible: the page may be closing.
    const database = opened ?? (await open());
    try {
      return await run(database);
    } catch (error) {
      if (!isClosed(database)) throw error;
      if (database === opened) {
        opened = undefined;
        opening = undefined;
      }
      return run(await open());
    }
  };
}

/** Not every browser tells. */
function isClosed(database: IDBDatabase): boolean {
  try {
    database.transaction(database.objectStoreNames);
    return false;
  } catch {
    return true;
  }
}

export function answerOf<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
