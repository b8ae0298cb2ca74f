import {createServer, type IncomingMessage, type Server, type ServerResponse} from 'node:http';
import {prettifyError, ZodError} from 'zod';
import {isLocal, serviceOf} from './hosts';
import {type CloudRequest, HttpError, type Reply} from './router';

const LARGEST_BODY = 50_000_000;
const READABLE_HEADERS =
  'ETag, X-Goog-Upload-Status, X-Goog-Upload-URL, X-Goog-Upload-Size-Received, Content-Length';

/** Speaks HTTP for `answer`, also with pages from another port of this machine. */
export function createCloudServer(answer: (request: CloudRequest) => Promise<Reply>): Server {
  return createServer(async (incoming, response) => {
    try {
      if (!isLocal(incoming.headers)) throw new HttpError(403, {message: 'Local use only'});
      allowLocalPages(incoming, response);
      if (incoming.method === 'OPTIONS') response.writeHead(204).end();
      else send(response, await answer(await readRequest(incoming)));
    } catch (error) {
      send(response, toReply(error, `${incoming.method} ${incoming.url}`));
    }
  });
}

function toReply(error: unknown, request: string): Reply {
  if (error instanceof HttpError) return {status: error.status, json: error.body};
  if (error instanceof ZodError) return {status: 400, json: {message: prettifyError(error)}};
  console.error(request, error);
  const message = 'Internal error';
  return {status: 500, json: {error: {code: 500, status: 'INTERNAL', message}}};
}

async function readRequest(incoming: IncomingMessage): Promise<CloudRequest> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of incoming) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new HttpError(413, {message: 'The body is too large'});
    chunks.push(chunk);
  }
  const origin = `http://${incoming.headers.host}`;
  const {pathname, searchParams} = new URL(incoming.url ?? '/', origin);
  const service = serviceOf(incoming.headers.host);
  return {
    method: incoming.method ?? 'GET',
    path: service ? `/${service}${pathname}` : pathname,
    params: {},
    query: searchParams,
    headers: incoming.headers,
    body: Buffer.concat(chunks),
    origin,
  };
}

function send(response: ServerResponse, reply: Reply): void {
  if (response.headersSent) return;
  const body = reply.bytes ?? Buffer.from(JSON.stringify(reply.json ?? {}));
  response.writeHead(reply.status ?? 200, {
    ...(reply.bytes ? {} : {'content-type': 'application/json'}),
    'content-length': body.length,
    ...reply.headers,
  });
  response.end(body);
}

function allowLocalPages({headers}: IncomingMessage, response: ServerResponse): void {
  const {origin} = headers;
  response.setHeader('vary', 'origin');
  if (!origin) return;
  response.setHeader('access-control-allow-origin', origin);
  response.setHeader('access-control-allow-methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('access-control-expose-headers', READABLE_HEADERS);
  response.setHeader('access-control-max-age', '600');
}
