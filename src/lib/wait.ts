/** Calls back after the time has passed, then resolves. */
export const delay = (callback: () => void, milliseconds = 100): Promise<void> =>
  new Promise(resolve => {
    setTimeout(() => {
      callback();
      resolve();
    }, milliseconds);
  });

export const wait = (milliseconds: number): Promise<void> => delay(() => {}, milliseconds);
