import {spawnSync} from 'node:child_process';
import {exitIfMissing, runPhoneApp} from './phoneApp.mjs';

const hasXcode = spawnSync('xcodebuild', ['-version']).status === 0;
exitIfMissing(
  hasXcode ? [] : ['Xcode, which needs a Mac: install it from the App Store and open it once'],
);

// A simulator shares its machine's localhost.
await runPhoneApp('ios', port => `http://localhost:${port}`);
