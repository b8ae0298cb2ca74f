import {createHash} from 'node:crypto';
import {readFileSync} from 'node:fs';
import type {Router} from '../http/router';

/** The remote values stand in one file, which is read again at each fetch. */
export class RemoteConfig {
  constructor(private readonly file: string) {}

  values(): Record<string, unknown> {
    return JSON.parse(readFileSync(this.file, 'utf8'));
  }

  serve(router: Router): void {
    router.on('POST', '/v1/projects/{project}/namespaces/firebase:fetch', ({headers}) => {
      const entries = Object.fromEntries(
        Object.entries(this.values()).map(([key, value]) => [
          key,
          typeof value === 'string' ? value : JSON.stringify(value),
        ]),
      );
      // The client takes new values over only with another tag and version.
      const hash = createHash('sha256').update(JSON.stringify(entries)).digest();
      const etag = `etag-${hash.toString('hex', 0, 8)}`;
      if (headers['if-none-match'] === etag) {
        return {json: {state: 'NO_CHANGE'}, headers: {etag}};
      }
      const templateVersion = String(hash.readUInt32BE(0));
      return {json: {entries, state: 'UPDATE', templateVersion}, headers: {etag}};
    });
  }
}
