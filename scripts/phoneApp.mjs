import {install} from './prepare.mjs';
import {run, stop} from './run.mjs';
import {findRunningCloud} from './runningCloud.mjs';

/** Ends the script if anything is missing that a build for phones needs. */
export function exitIfMissing(missing) {
  if (missing.length === 0) return;
  console.error(`The phone app can't be built here yet. What is missing:`);
  for (const item of missing) console.error(`- ${item}`);
  console.error('The browser app needs none of it: npm start');
  process.exit(1);
}

/** Builds and starts the app beside the local cloud, which it finds at the address for the cloud's port. */
export async function runPhoneApp(system, addressOf) {
  await install();
  const runningCloud = await findRunningCloud();
  const port = runningCloud ? new URL(runningCloud).port : (process.env.PORT ?? '9200');
  process.env.VANTU_CLOUD_URL ||= addressOf(port);
  const app = run(['node_modules/expo/bin/cli', `run:${system}`]);
  await (runningCloud ? app : Promise.race([run(['--import=tsx', 'local-cloud/main.ts']), app]));
  stop();
}
