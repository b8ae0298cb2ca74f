import {readFileSync} from 'node:fs';
import {join} from 'node:path';

/** The address of the local cloud that already serves this project's data, if one does. */
export async function findRunningCloud() {
  try {
    const file = join(process.env.VANTU_DATA ?? '.local-cloud', 'running.json');
    const {id, url} = JSON.parse(readFileSync(file, 'utf8'));
    const response = await fetch(`${url}/health`, {signal: AbortSignal.timeout(5000)});
    return (await response.json()).id === id ? url : undefined;
  } catch {
    // A cloud that was killed leaves its note behind.
  }
}
