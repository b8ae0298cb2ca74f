import {spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {homedir} from 'node:os';
import {join} from 'node:path';
import {exitIfMissing, runPhoneApp} from './phoneApp.mjs';

const USUAL_PLACES = ['Android/Sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'];

const {ANDROID_HOME, ANDROID_SDK_ROOT} = process.env;
const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...USUAL_PLACES.map(place => join(homedir(), place))]
  .filter(Boolean)
  .find(folder => existsSync(join(folder, 'platform-tools')));
const missing = [
  sdk ? null : 'the Android SDK: install Android Studio, or name its folder in ANDROID_HOME',
  spawnSync('java', ['-version']).error ? 'Java 17 or newer: `java` is not on the path' : null,
];
exitIfMissing(missing.filter(Boolean));

process.env.ANDROID_HOME = sdk;
await runPhoneApp('android', port => {
  // A connected device finds the local cloud at its own localhost. An emulator that Expo starts only
  // later finds it at the address that emulators have for their machine.
  const adb = join(sdk, 'platform-tools/adb');
  const {status} = spawnSync(adb, ['reverse', `tcp:${port}`, `tcp:${port}`]);
  return `http://${status === 0 ? 'localhost' : '10.0.2.2'}:${port}`;
});
