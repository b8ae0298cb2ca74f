import {once} from 'node:events';
import {connect} from 'node:net';
import {writeFonts} from './fonts.mjs';
import {install} from './prepare.mjs';
import {run, stop} from './run.mjs';
import {findRunningCloud} from './runningCloud.mjs';

const METRO_PORT = process.env.METRO_PORT ?? '8081';

await install();
const runningCloud = await findRunningCloud();
if (runningCloud) {
  console.error(`Vantu already runs at ${runningCloud}: stop it first, or name another VANTU_DATA`);
  process.exit(1);
}
// Expo would take another one, and the app's address would show what runs here.
const caller = connect(METRO_PORT, '127.0.0.1');
if (await once(caller, 'connect').catch(() => false)) {
  console.error(`Port ${METRO_PORT} is taken; METRO_PORT names another`);
  process.exit(1);
}
writeFonts();
// Pages come through the local cloud, so that the app finds its services where it always does.
process.env.VANTU_DEV_SERVER = `http://127.0.0.1:${METRO_PORT}`;
await Promise.race([
  run(['--import=tsx', 'local-cloud/main.ts']),
  run(['node_modules/expo/bin/cli', 'start', '--localhost', '--port', METRO_PORT]),
]);
stop();
