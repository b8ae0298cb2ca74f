/**
 * Stands for the native half of a phone, so that tests can run what only phones run: files lie in a
 * folder of this machine, other facilities answer at once.
 */
const {mkdtempSync} = require('node:fs');
const {tmpdir} = require('node:os');
const {join} = require('node:path');

// Code that runs only on phones needs this setup in place before it loads gesture components.
require('react-native-gesture-handler/jestSetup');

/** Where its files lie. */
globalThis.phoneFolder = mkdtempSync(join(tmpdir(), 'vantu-phone-'));

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-reanimated', () => ({
  ...require('react-native-reanimated/mock'),
  // Animated code that asks whether motion should be reduced is told yes.
  useReducedMotion: () => true,
  cubicBezier: () => 'ease',
  css: {keyframes: () => 'none', create: styles => styles},
}));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

jest.mock('react-native-mmkv', () => {
  // Stores outlive the objects that `createMMKV` returns: two calls with the same `id` share one
  // map, so a second instance reads what the first has written.
  const stores = new Map();
  return {
    createMMKV({id}) {
      if (!stores.has(id)) stores.set(id, new Map());
      const values = stores.get(id);
      return {
        getString: key => values.get(key),
        set: (key, value) => void values.set(key, value),
        remove: key => values.delete(key),
        getAllKeys: () => [...values.keys()],
      };
    },
  };
});

jest.mock('expo-secure-store', () => {
  const values = new Map();
  return {
    // A map gives undefined for an unknown key; `?? null` turns it into the null by which callers
    // here learn that nothing is stored.
    getItemAsync: async key => values.get(key) ?? null,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async key => void values.delete(key),
  };
});

jest.mock('expo-file-system', () => {
  const fs = require('node:fs');
  const {dirname} = require('node:path');
  const {fileURLToPath, pathToFileURL} = require('node:url');

  class Entry {
    /**
     * Decodes the `file:` URI once, so that `a%20b` becomes the path `a b`; a URI of another
     * scheme throws here.
     */
    constructor(uri) {
      this.uri = uri;
      this.path = fileURLToPath(uri);
    }
    /**
     * Removes folders with their contents, but throws if nothing lies at the path, as `force`
     * isn't set.
     */
    delete() {
      fs.rmSync(this.path, {recursive: true});
    }
  }
  class File extends Entry {
    text = async () => fs.readFileSync(this.path, 'utf8');
    bytes = async () => new Uint8Array(fs.readFileSync(this.path));
    create() {
      // Makes only the folder around the file. The file itself appears with the first `write`;
      // until then `info` and `text` fail.
      fs.mkdirSync(dirname(this.path), {recursive: true});
    }
    write(content) {
      fs.writeFileSync(this.path, content);
    }
    async move(to) {
      fs.renameSync(this.path, to.path);
    }
    info() {
      const {size, mtimeMs} = fs.statSync(this.path);
      return {size, modificationTime: mtimeMs};
    }
  }
  class Directory extends Entry {
    create() {
      fs.mkdirSync(this.path, {recursive: true});
    }
    /**
     * Names are encoded, so that `new File(record.uri)` decodes them back to the same path, even
     * with a space or `#` in them.
     */
    listAsRecords() {
      return fs.readdirSync(this.path, {withFileTypes: true}).map(entry => ({
        uri: `${this.uri}/${encodeURIComponent(entry.name)}`,
        isDirectory: entry.isDirectory(),
      }));
    }
  }
  // Babel hoists `jest.mock` above the file's other code, so its factory may not use constants
  // from outside. It reaches the folder through `globalThis`, which has to be set before the first
  // require of this library.
  const folder = name => ({uri: pathToFileURL(`${globalThis.phoneFolder}/${name}`).href});
  return {
    File,
    Directory,
    Paths: {
      document: folder('files'),
      cache: folder('cache'),
      availableDiskSpace: 1e9,
      info(uri) {
        // Without an entry `stat` is undefined instead of an exception, which gives `exists:
        // false` and `isDirectory: null`.
        const stat = fs.statSync(fileURLToPath(uri), {throwIfNoEntry: false});
        return {exists: !!stat, isDirectory: stat?.isDirectory() ?? null};
      },
    },
  };
});

// Looks up the global `fetch` at each call, so a test may replace it even after this mock has
// loaded.
jest.mock('expo/fetch', () => ({fetch: (...args) => fetch(...args)}));
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({isConnected: true}),
  addNetworkStateListener: () => ({remove() {}}),
}));

/** Libraries of which the start needs no answers. */
const silent = new Proxy(
  {__esModule: true},
  {get: (own, name) => (name in own ? own[name] : () => undefined)},
);
for (const name of [
  '@react-native-firebase/analytics',
  '@react-native-firebase/crashlytics',
  '@react-native-firebase/remote-config',
  'react-native-android-widget',
  'react-native-permissions',
]) {
  // `jest.doMock` isn't hoisted and may therefore use `silent` and `name`. It has to run before
  // anything requires these libraries.
  jest.doMock(name, () => silent);
}
jest.mock('expo-splash-screen', () => ({preventAutoHideAsync: async () => true, hide() {}}));
jest.mock('expo-crypto', () => ({getRandomValues: array => crypto.getRandomValues(array)}));
jest.mock('expo-application', () => ({
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
  applicationId: 'org.vantu.universal',
  getAndroidId: () => 'phone',
}));
jest.mock('expo-device', () => ({isDevice: true, modelName: 'Phone', osName: 'Android'}));
jest.mock('expo-localization', () => ({
  getLocales: () => [{languageCode: 'en', regionCode: 'US', languageTag: 'en-US'}],
  getCalendars: () => [{timeZone: 'Europe/London'}],
}));
jest.mock('expo-image', () => ({Image: 'Image'}));
jest.mock('lottie-react-native', () => ({__esModule: true, default: 'Lottie'}));
jest.mock('react-native-webview', () => ({WebView: 'WebView'}));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  SchedulableTriggerInputTypes: {},
  setNotificationHandler() {},
  setNotificationChannelAsync: async () => null,
  // Nothing scheduled is remembered: the list stays empty after `scheduleNotificationAsync`, too.
  getAllScheduledNotificationsAsync: async () => [],
  scheduleNotificationAsync: async () => '',
  cancelScheduledNotificationAsync: async () => {},
  dismissAllNotificationsAsync: async () => {},
  getPermissionsAsync: async () => ({granted: false, canAskAgain: true}),
}));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  setIsAudioActiveAsync: jest.fn(async () => {}),
  createAudioPlayer: jest.fn(() => {
    // Holds one listener; a later one replaces it. It gets an empty status soon after it is added,
    // and `play` reports the end on the next turn instead of after `duration`. So a listener has
    // to be there before `play`.
    let tell;
    return {
      isLoaded: true,
      duration: 1,
      addListener(_name, listener) {
        tell = listener;
        setImmediate(tell, {});
      },
      play: () => setImmediate(tell, {didJustFinish: true}),
      pause() {},
      remove() {},
      release() {},
      seekTo: async () => {},
      setPlaybackRate() {},
    };
  }),
}));

const {AppState, UIManager, View} = require('react-native');
AppState.currentState = 'active';
// No layout happens in tests, so every view claims the same box of 400 by 100.
View.prototype.getBoundingClientRect = () => ({x: 0, y: 0, width: 400, height: 100});
UIManager.getViewManagerConfig = () => ({});

// An app never ends by itself: what it has planned must not outlast the test.
const timers = new Set();
let isOff = false;
for (const name of ['setTimeout', 'setInterval', 'setImmediate']) {
  const plan = globalThis[name];
  // Remembers each timer, even after it has fired, since clearing it then does nothing. Code has
  // to look up the global at call time to get this version.
  globalThis[name] = (...args) => {
    // Promises still under way may plan more after the end; they get undefined, which the clearing
    // functions accept.
    if (isOff) return undefined;
    const timer = plan(...args);
    timers.add(timer);
    return timer;
  };
}
globalThis.switchPhoneOff = () => {
  isOff = true;
  for (const timer of timers) {
    // `clearTimeout` ends intervals as well, while immediates need their own call.
    clearTimeout(timer);
    clearImmediate(timer);
  }
};
