/*
 * Serves files for download and lets a learner upload or delete their own profile picture. An
 * upload comes either in one request, split by `readTwoParts`, or in several: `start` hands out an
 * id, and later requests with that id go to `continueUpload`. Until the last of these, the chunks
 * wait in a map in memory; then they are joined and saved.
 */
import {randomBytes} from 'node:crypto';
import {type CloudRequest, HttpError, type Reply, type Router, readJson} from '../http/router';
import type {StoredFiles} from './storedFiles';

interface Upload {
  name: string;
  bucket: string;
  contentType?: string;
  chunks: Buffer[];
}

/** Cloud Storage: everybody reads the project's content, a learner writes their own picture. */
export function serveStorage(
  router: Router,
  files: StoredFiles,
  learnerOf: (request: CloudRequest) => string | null,
): void {
  // Unfinished uploads by id; they do not survive a restart.
  const uploads = new Map<string, Upload>();

  function mayWrite(name: string, request: CloudRequest): boolean {
    const learner = learnerOf(request);
    // The name must match as a whole, so each learner can write exactly one file.
    return learner !== null && name === `vantu/images/profile/${learner}`;
  }

  router.on('GET', '/v0/b/{bucket}/o/{name}', async (request): Promise<Reply> => {
    const {bucket = '', name = ''} = request.params;
    const description = await files.describe(name, bucket);
    if (!description) throw refusal(404, 'Not Found.');
    const isOpen = files.isOpen(name, request.query.get('token'));
    // A file that is not open can still be read by the learner who may write it.
    if (!isOpen && !mayWrite(name, request)) throw refusal(403, 'Permission denied.');
    if (request.query.get('alt') !== 'media') return {json: description};
    const bytes = await files.read(name);
    // The file can disappear between the description and this read, since both are awaited.
    if (!bytes) throw refusal(404, 'Not Found.');
    return {bytes, headers: {'content-type': description.contentType}};
  });

  router.on('DELETE', '/v0/b/{bucket}/o/{name}', request => {
    const {name = ''} = request.params;
    if (!mayWrite(name, request)) throw refusal(403, 'Permission denied.');
    // Asked after the permission, so a stranger gets the same 403 whether or not the file exists.
    if (!files.isUpload(name)) throw refusal(404, 'Not Found.');
    files.remove(name);
    return {status: 204, bytes: Buffer.alloc(0)};
  });

  router.on('POST', '/v0/b/{bucket}/o', async (request): Promise<Reply> => {
    const {bucket = ''} = request.params;
    const command = String(request.headers['x-goog-upload-command'] ?? '');
    // A known id goes on without another look at the sign-in; the right to write was checked when
    // the upload started.
    const continued = uploads.get(request.query.get('upload_id') ?? '');
    if (continued) return continueUpload(continued, command, request);

    const name = request.query.get('name') ?? '';
    if (!mayWrite(name, request)) throw refusal(403, 'Permission denied.');
    if (command === 'start') {
      const id = randomBytes(16).toString('hex');
      const {contentType} = readJson(request) as {contentType?: string};
      uploads.set(id, {name, bucket, contentType, chunks: []});
      return {
        headers: {
          'x-goog-upload-status': 'active',
          'x-goog-upload-url': `${request.origin}/v0/b/${bucket}/o?upload_id=${id}`,
        },
      };
    }
    const {contentType, bytes} = readTwoParts(request);
    return {json: await files.save(name, bucket, bytes, contentType)};
  });

  async function continueUpload(
    upload: Upload,
    command: string,
    {body, query}: CloudRequest,
  ): Promise<Reply> {
    if (command === 'query') {
      const received = upload.chunks.reduce((sum, chunk) => sum + chunk.length, 0);
      return {
        headers: {
          'x-goog-upload-status': 'active',
          'x-goog-upload-size-received': String(received),
        },
      };
    }
    // The finishing request may bring bytes too, so its body is added before the command is
    // examined.
    upload.chunks.push(body);
    // One command can combine steps, as in `upload, finalize`, hence the search within the text.
    if (!command.includes('finalize')) return {headers: {'x-goog-upload-status': 'active'}};
    // Forgotten before the save is awaited, so a repeated finish does not find the upload again.
    uploads.delete(query.get('upload_id') ?? '');
    const {name, bucket, contentType, chunks} = upload;
    return {
      headers: {'x-goog-upload-status': 'final'},
      json: await files.save(name, bucket, Buffer.concat(chunks), contentType),
    };
  }
}

/** A small file comes in one request: first its description as JSON, then its bytes. */
function readTwoParts({headers, body}: CloudRequest): {contentType?: string; bytes: Buffer} {
  const boundary = /boundary=(.+)$/.exec(headers['content-type'] ?? '')?.[1];
  const mark = Buffer.from(`--${boundary}`);
  const gap = Buffer.from('\r\n\r\n');
  // Starts behind the opening mark and so finds the one between the parts; the last mark closes
  // the body. If both are the same, there is only one part.
  const second = body.indexOf(mark, mark.length);
  const end = body.lastIndexOf(mark);
  if (!boundary || second < 0 || end <= second) throw refusal(400, 'Two parts are expected');
  const description = body.subarray(body.indexOf(gap) + gap.length, second).toString();
  // In each part the bytes begin after the blank line that ends its headers. The 2 taken off the
  // end is the line break before the closing mark, which is not part of the file.
  return {
    contentType: (JSON.parse(description) as {contentType?: string}).contentType,
    bytes: body.subarray(body.indexOf(gap, second) + gap.length, end - 2),
  };
}

function refusal(code: number, message: string): HttpError {
  return new HttpError(code, {error: {code, message}});
}
