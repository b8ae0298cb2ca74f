/*
 * Runs the local cloud as a child process on a data folder of its own, and removes both when the
 * benchmark stops it.
 */
import {spawn} from 'node:child_process';
import {mkdtemp, rm} from 'node:fs/promises';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

/**
 * With an even count this is the upper of the two middle values: 3 for 1, 2, 3, 4.
 */
export const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** A fresh local cloud with the built app. */
export async function startCloud() {
  const folder = await mkdtemp(join(tmpdir(), 'vantu-bench-'));
  const child = spawn(process.execPath, ['--import=tsx', 'local-cloud/main.ts'], {
    env: {...process.env, PORT: '0', VANTU_DATA: folder},
  });
  // Port 0 lets the system choose a free one, so the address is known only from what the child
  // prints.
  const url = await new Promise((resolve, reject) => {
    child.on('exit', () => reject(new Error('The local cloud did not start')));
    child.stdout.on('data', text => {
      const [address] = String(text).match(/http:\S+/) ?? [];
      if (address) resolve(address);
    });
  });
  return {
    url,
    async stop() {
      child.removeAllListeners('exit');
      child.kill();
      await rm(folder, {recursive: true, force: true});
    },
  };
}
