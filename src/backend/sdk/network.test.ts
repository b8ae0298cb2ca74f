import {
  createConnectivityDetector,
  createWebNetworkDetector,
  NetworkDetectionManager,
} from './network';

type Report = {isConnected: boolean | null; isInternetReachable?: boolean | null};

test('a detector follows its monitor, and one client hears of changes alone', () => {
  const monitor = new Set<(report: Report) => void>();
  const detector = createConnectivityDetector({
    addListener: listener => {
      monitor.add(listener);
      return () => monitor.delete(listener);
    },
  });
  expect(detector.isOnline()).toBe(true); // before the first report
  const manager = new NetworkDetectionManager(detector);
  const heard: boolean[] = [];
  manager.addListener(isOnline => heard.push(isOnline));
  const tell = (report: Report) => {
    for (const listener of monitor) listener(report);
    return manager.isOnline;
  };
  expect(tell({isConnected: true})).toBe(true);
  expect(tell({isConnected: false})).toBe(false);
  expect(tell({isConnected: true, isInternetReachable: false})).toBe(false);
  expect(tell({isConnected: true, isInternetReachable: null})).toBe(true);
  manager.destroy();
  tell({isConnected: false});
  expect(heard).toEqual([false, true]);
});

test("a page's own detector goes by its browser", () => {
  const page = Object.assign(new EventTarget(), {navigator: {onLine: false}});
  const {navigator, window} = globalThis;
  Object.assign(globalThis, {window: page});
  const heard: boolean[] = [];
  const stop = createWebNetworkDetector().addListener(isOnline => heard.push(isOnline));
  page.dispatchEvent(new Event('offline'));
  page.dispatchEvent(new Event('online'));
  stop();
  page.dispatchEvent(new Event('offline'));
  Object.assign(globalThis, {navigator, window});
  expect(heard).toEqual([false, true]);
});
