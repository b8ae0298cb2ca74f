import {createNetworkMonitor} from './networkMonitor';

export type {NetworkReport} from './networkMonitor';

const monitor = createNetworkMonitor({
  isConnected: async () => navigator.onLine,
  onConnectionChange: changed => {
    window.addEventListener('online', changed);
    window.addEventListener('offline', changed);
  },
});

export const getNetworkState = monitor.getState;
export const refreshNetworkState = monitor.refresh;
export const addNetworkListener = monitor.addListener;
