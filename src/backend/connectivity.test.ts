import type {NetworkReport} from '@/platform/network/network';

const online: NetworkReport = {isConnected: true, isInternetReachable: true};
const offline: NetworkReport = {isConnected: false, isInternetReachable: false};
let tell: (report: NetworkReport) => void;

/** Each test sees the module as it is at the start of the app. */
function setUp() {
  const listeners = new Set<(report: NetworkReport) => void>();
  tell = report => {
    for (const listener of listeners) listener(report);
  };
  jest.resetModules();
  jest.doMock('@/platform/network/network', () => ({
    addNetworkListener: (listener: (report: NetworkReport) => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  }));
  return require('./connectivity') as typeof import('./connectivity');
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the first report waits until it is known who is signed in, later ones come at once', async () => {
  const {addConnectivityListener, markSignInRestored} = setUp();
  const heard: NetworkReport[] = [];
  addConnectivityListener(report => heard.push(report));
  tell(offline);
  tell(online);
  await jest.advanceTimersByTimeAsync(1999);
  expect(heard).toEqual([]);
  markSignInRestored();
  await jest.advanceTimersByTimeAsync(0);
  expect(heard).toEqual([online]);
  tell(offline);
  expect(heard).toEqual([online, offline]);
});

test('without a sign-in service the first report comes after two seconds', async () => {
  const {addConnectivityListener} = setUp();
  const heard: NetworkReport[] = [];
  addConnectivityListener(report => heard.push(report));
  const gone = jest.fn();
  addConnectivityListener(gone)();
  tell(online);
  await jest.advanceTimersByTimeAsync(2000);
  expect(heard).toEqual([online]);
  expect(gone).not.toHaveBeenCalled();
});

test('the database client counts as online until told otherwise', () => {
  const {networkDetector} = setUp();
  const states = [networkDetector.isOnline()];
  for (const report of [offline, {isConnected: true, isInternetReachable: null}]) {
    tell(report);
    states.push(networkDetector.isOnline());
  }
  expect(states).toEqual([true, false, true]);
});
