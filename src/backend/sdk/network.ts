/** Where the database client learns whether the device is online. */
export type NetworkDetector = {
  isOnline(): boolean;
  addListener(callback: (isOnline: boolean) => void): () => void;
};

type ConnectivityReport = {
  isConnected: boolean | null;
  isInternetReachable?: boolean | null;
};

type ConnectivityMonitor = {
  addListener(callback: (report: ConnectivityReport) => void): () => void;
};

/** A report that does not know whether the internet is reachable counts as online. */
export function isReportOnline({isConnected, isInternetReachable}: ConnectivityReport): boolean {
  return isConnected === true && isInternetReachable !== false;
}

export function createConnectivityDetector(monitor: ConnectivityMonitor): NetworkDetector {
  let online = true;
  monitor.addListener(report => {
    online = isReportOnline(report);
  });
  return {
    isOnline: () => online,
    addListener: callback =>
      monitor.addListener(report => {
        online = isReportOnline(report);
        callback(online);
      }),
  };
}

export function createWebNetworkDetector(): NetworkDetector {
  return {
    isOnline: () => {
      const online = globalThis.navigator?.onLine;
      return typeof online === 'boolean' ? online : true;
    },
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

export function createAlwaysOnlineDetector(): NetworkDetector {
  return {isOnline: () => true, addListener: () => () => {}};
}

export function createAlwaysOfflineDetector(): NetworkDetector {
  return {isOnline: () => false, addListener: () => () => {}};
}

/** One client's view of the detector: it tells only changes, and lets go of it as a whole. */
export class NetworkDetectionManager {
  isOnline: boolean;
  private readonly listeners = new Set<(isOnline: boolean) => void>();
  private readonly unsubscribe: () => void;

  constructor(detector: NetworkDetector) {
    this.isOnline = detector.isOnline();
    this.unsubscribe = detector.addListener(isOnline => {
      if (isOnline === this.isOnline) return;
      this.isOnline = isOnline;
      for (const listener of [...this.listeners]) listener(isOnline);
    });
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
