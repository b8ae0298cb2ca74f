import {spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {homedir} from 'node:os';
import {join} from 'node:path';
import {install} from './prepare.mjs';
import {run, stop} from './run.mjs';
import {findRunningCloud} from './runningCloud.mjs';

const USUAL_PLACES = ['Android/Sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'];

const {ANDROID_HOME, ANDROID_SDK_ROOT} = process.env;
const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...USUAL_PLACES.map(place => join(homedir(), place))]
  .filter(Boolean)
  .find(folder => existsSync(join(folder, 'platform-tools')));
const missing = [
  sdk ? null : 'the Android SDK: install Android Studio, or name its folder in ANDROID_HOME',
  spawnSync('java', ['-version']).error ? 'Java 17 or newer: `java` is not on the path' : null,
].filter(Boolean);

if (missing.length > 0) {
  console.error(`The phone app can't be built here yet. What is missing:`);
  for (const item of missing) console.error(`- ${item}`);
  console.error('The browser app needs neither: npm start');
  process.exit(1);
}

await install();
process.env.ANDROID_HOME = sdk;
// A connected device finds the local cloud at its own localhost. An emulator that Expo starts only
// later finds it at the address that emulators have for their machine.
const runningCloud = await findRunningCloud();
const port = runningCloud ? new URL(runningCloud).port : (process.env.PORT ?? '9200');
const adb = join(sdk, 'platform-tools/adb');
const {status} = spawnSync(adb, ['reverse', `tcp:${port}`, `tcp:${port}`]);
process.env.VANTU_CLOUD_URL ||= `http://${status === 0 ? 'localhost' : '10.0.2.2'}:${port}`;
const app = run(['node_modules/expo/bin/cli', 'run:android']);
await (runningCloud ? app : Promise.race([run(['--import=tsx', 'local-cloud/main.ts']), app]));
stop();
