import {addNetworkStateListener, getNetworkStateAsync} from 'expo-network';
import {createNetworkMonitor} from './networkMonitor';

export type {NetworkReport} from './networkMonitor';

const monitor = createNetworkMonitor({
  isConnected: async () => (await getNetworkStateAsync()).isConnected ?? null,
  onConnectionChange: changed => {
    addNetworkStateListener(changed);
  },
});

/** The latest report, or the first one as soon as it is there. */
export const getNetworkState = monitor.getState;
export const refreshNetworkState = monitor.refresh;
/** Calls back with each new report, first with the known one. Gives the function that ends it. */
export const addNetworkListener = monitor.addListener;
