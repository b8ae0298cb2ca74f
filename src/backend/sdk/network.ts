/** Where the database client learns whether the device is online. */
export type NetworkDetector = {
  isOnline(): boolean;
  /** Gives the function that ends it. */
  addListener(callback: (isOnline: boolean) => void): () => void;
};

type ConnectivityReport = {isConnected: boolean | null; isInternetReachable?: boolean | null};

type ConnectivityMonitor = {
  addListener(callback: (report: ConnectivityReport) => void): () => void;
};

/** A report that does not know whether the internet is reachable counts as online. */
export const isReportOnline = ({isConnected, isInternetReachable}: ConnectivityReport): boolean =>
  isConnected === true && isInternetReachable !== false;

/** Online until told otherwise. */
export function createConnectivityDetector(monitor: ConnectivityMonitor): NetworkDetector {
  let isOnline = true;
  monitor.addListener(report => {
    isOnline = isReportOnline(report);
  });
  return {
    isOnline: () => isOnline,
    addListener: callback =>
      monitor.addListener(report => {
        isOnline = isReportOnline(report);
        callback(isOnline);
      }),
  };
}

export function createWebNetworkDetector(): NetworkDetector {
  return {
    isOnline: () => globalThis.navigator?.onLine !== false,
    addListener: callback => {
      const host = globalThis.window;
      if (!host?.addEventListener) return () => {};
      const onOnline = () => callback(true);
      const onOffline = () => callback(false);
      host.addEventListener('online', onOnline);
      host.addEventListener('offline', onOffline);
      return () => {
        host.removeEventListener('online', onOnline);
        host.removeEventListener('offline', onOffline);
      };
    },
  };
}

const createConstantDetector = (isOnline: boolean): NetworkDetector => ({
  isOnline: () => isOnline,
  addListener: () => () => {},
});

export const createAlwaysOnlineDetector = () => createConstantDetector(true);
export const createAlwaysOfflineDetector = () => createConstantDetector(false);

/** One client's view of the detector: it tells only changes, and lets go of it as a whole. */
export class NetworkDetectionManager {
  private readonly listeners = new Set<(isOnline: boolean) => void>();
  private readonly unsubscribe: () => void;

  constructor(private readonly detector: NetworkDetector) {
    let latest = detector.isOnline();
    this.unsubscribe = detector.addListener(isOnline => {
      if (isOnline === latest) return;
      latest = isOnline;
      for (const listener of [...this.listeners]) listener(isOnline);
    });
  }

  get isOnline(): boolean {
    return this.detector.isOnline();
  }

  addListener(callback: (isOnline: boolean) => void): () => void {
    this.listeners.add(callback);
    return () => {
      this.listeners.delete(callback);
    };
  }

  destroy() {
    this.unsubscribe();
    this.listeners.clear();
  }
}
