import {wait} from './wait';

const PAUSE_MS = 5000;

/**
 * Loads code that nobody can ask for again, so it goes on trying, however long the network is away.
 * Gives nothing once the code is no longer wanted.
 */
export async function loadWhileWanted<Loaded>(
  load: () => Promise<Loaded>,
  isWanted: () => boolean,
): Promise<Loaded | undefined> {
  while (isWanted()) {
    try {
      const loaded = await load();
      return isWanted() ? loaded : undefined;
    } catch {
      await wait(PAUSE_MS);
    }
  }
}
