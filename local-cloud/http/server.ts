import {createServer, type IncomingMessage, type Server, type ServerResponse} from 'node:http';
import {isLocalHost, serviceOf} from './hosts';
import {type CloudRequest, HttpError, type Reply} from './router';

const LARGEST_BODY = 50_000_000;
const READABLE_HEADERS =
  'ETag, X-Goog-Upload-Status, X-Goog-Upload-URL, X-Goog-Upload-Size-Received, Content-Length';

/** Speaks HTTP for `answer`, also with pages from another port of this machine. */
export function createCloudServer(answer: (request: CloudRequest) => Promise<Reply>): Server {
  return createServer(async (incoming, response) => {
    try {
      // A page from elsewhere must not reach the cloud under a name that leads to this machine.
      if (!isLocalHost(incoming.headers.host))
        throw new HttpError(403, {message: 'Local use only'});
      allowLocalPages(incoming, response);
      if (incoming.method === 'OPTIONS') response.writeHead(204).end();
      else send(response, await answer(await readRequest(incoming)));
    } catch (error) {
      if (!(error instanceof HttpError)) console.error(incoming.method, incoming.url, error);
      send(
        response,
        error instanceof HttpError
          ? {status: error.status, json: error.body}
          : {
              status: 500,
              json: {error: {code: 500, status: 'INTERNAL', message: 'Internal error'}},
            },
      );
    }
  });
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
  response.writeHead(reply.status ?? 200, {
    ...(reply.bytes ? {} : {'content-type': 'application/json'}),
    ...reply.headers,
  });
  response.end(reply.bytes ?? JSON.stringify(reply.json ?? {}));
}

function allowLocalPages({headers}: IncomingMessage, response: ServerResponse): void {
  const {origin} = headers;
  response.setHeader('vary', 'origin');
  if (!origin || !URL.canParse(origin) || !isLocalHost(new URL(origin).host)) return;
  response.setHeader('access-control-allow-origin', origin);
  response.setHeader('access-control-allow-methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('access-control-expose-headers', READABLE_HEADERS);
  response.setHeader('access-control-max-age', '600');
}
