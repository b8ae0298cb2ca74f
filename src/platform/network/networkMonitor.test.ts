import {configureNetwork, createNetworkMonitor, type NetworkReport} from './networkMonitor';

jest.mock('../app/appState', () => ({
  addAppStateListener: () => () => {},
  currentAppState: () => 'active',
}));

const turn = () => new Promise(resolve => setTimeout(resolve));

test('connected without an answer from the backend is not reachable; news come once', async () => {
  const connection = {isConnected: true, changed: () => {}};
  const answer = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('no route'));
  configureNetwork({probeUrls: () => ['http://backend.test/health']});
  const monitor = createNetworkMonitor({
    isConnected: async () => connection.isConnected,
    onConnectionChange: changed => {
      connection.changed = changed;
    },
  });

  const reports: NetworkReport[] = [];
  const stop = monitor.addListener(report => reports.push(report));
  await turn();
  // Any answer will do, an error page too.
  answer.mockResolvedValue(new Response(null, {status: 500}));
  connection.changed();
  await turn();
  connection.changed();
  await turn();
  connection.isConnected = false;
  connection.changed();
  await turn();
  stop();

  expect(reports).toEqual([
    {isConnected: true, isInternetReachable: false},
    {isConnected: true, isInternetReachable: true},
    {isConnected: false, isInternetReachable: false},
  ]);
});
