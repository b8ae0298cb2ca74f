import {addAppStateListener, currentAppState} from '../app/appState';

/** null: not known yet. */
export interface NetworkReport {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

interface Connection {
  /** Whether the device has a network at all. */
  isConnected(): Promise<boolean | null>;
  onConnectionChange(changed: () => void): void;
}

const TIMEOUT_MS = 5_000;
const RECHECK_MS = 30_000;
const RECHECK_WHILE_UNREACHABLE_MS = 3_000;

/** Addresses of which one has to answer, whatever it says, in the order in which they are asked. */
let probeUrls = (): readonly string[] => [];

export function configureNetwork(settings: {probeUrls: () => readonly string[]}): void {
  probeUrls = settings.probeUrls;
}

/**
 * Asks the app's own backend instead of a well-known address of the internet: the learner may use
 * the app with a backend in the same house, and a blocked probe address would keep everything shut.
 */
export function createNetworkMonitor(connection: Connection) {
  const listeners = new Set<(report: NetworkReport) => void>();
  let report: NetworkReport = {isConnected: null, isInternetReachable: null};
  let check = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest = Promise.resolve(report);
  let isWatching = false;

  function tell(next: NetworkReport) {
    if (
      next.isConnected === report.isConnected &&
      next.isInternetReachable === report.isInternetReachable
    ) {
      return;
    }
    report = next;
    for (const listener of [...listeners]) listener(report);
  }

  function refresh(): Promise<NetworkReport> {
    latest = look(++check);
    return latest;
  }

  async function look(mine: number): Promise<NetworkReport> {
    clearTimeout(timer);
    const isConnected = await connection.isConnected();
    const isInternetReachable = isConnected === false ? false : await isInternetThere();
    // A newer check knows better.
    if (mine !== check) return latest;
    tell({isConnected, isInternetReachable});
    if (listeners.size > 0 && currentAppState() !== 'background') {
      timer = setTimeout(refresh, isInternetReachable ? RECHECK_MS : RECHECK_WHILE_UNREACHABLE_MS);
    }
    return report;
  }

  function watchDevice() {
    if (isWatching) return;
    isWatching = true;
    connection.onConnectionChange(refresh);
    addAppStateListener(state => {
      if (state === 'background') clearTimeout(timer);
      else if (state === 'active') void refresh();
    });
  }

  return {
    /** Looks again, for the latest report may be half a minute old. */
    refresh,
    async getState(): Promise<NetworkReport> {
      return report.isConnected === null ? refresh() : report;
    },
    addListener(listener: (report: NetworkReport) => void): () => void {
      listeners.add(listener);
      if (report.isConnected !== null) listener(report);
      if (listeners.size === 1) {
        watchDevice();
        void refresh();
      }
      return () => {
        listeners.delete(listener);
        if (listeners.size === 0) clearTimeout(timer);
      };
    },
  };
}

async function isInternetThere(): Promise<boolean> {
  const urls = probeUrls();
  for (const url of urls) if (await isAnswering(url)) return true;
  return urls.length === 0;
}

/** Whatever it answers. */
export async function isAnswering(url: string): Promise<boolean> {
  const abort = new AbortController();
  const timeout = setTimeout(() => abort.abort(), TIMEOUT_MS);
  try {
    const response = await fetch(url, {cache: 'no-store', signal: abort.signal});
    // An answer that nobody reads counts as a failed request in the browser's tools.
    await response.text();
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timeout);
  }
}
