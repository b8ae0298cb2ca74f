import type {IncomingHttpHeaders} from 'node:http';

export interface CloudRequest {
  method: string;
  /** Still encoded; of a service with a host of its own, with the service's name in front. */
  path: string;
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: Buffer;
  /** The address under which the client reached the cloud. */
  origin: string;
}

export interface Reply {
  status?: number;
  headers?: Record<string, string>;
  json?: unknown;
  bytes?: Buffer;
}

export type Handler = (request: CloudRequest) => Reply | Promise<Reply>;

/** An answer other than success; `body` is what the service's client reads. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(JSON.stringify(body));
  }
}

/** Finds the handler of an address; `{name}` in a pattern stands for one part of the path. */
export class Router {
  private readonly routes: {method: string; pattern: RegExp; handler: Handler}[] = [];
  private readonly services = new Set<string>();

  on(method: string, pattern: string, handler: Handler): void {
    this.services.add(firstPart(pattern));
    const source = pattern
      .split(/(\{\w+\})/)
      .map(part => {
        const name = part.match(/^\{(\w+)\}$/)?.[1];
        return name ? `(?<${name}>[^/]+)` : part.replace(/[.()]/g, '\\$&');
      })
      .join('');
    this.routes.push({method, pattern: new RegExp(`^${source}$`), handler});
  }

  find(method: string, path: string): {handler: Handler; params: Record<string, string>} | null {
    for (const route of this.routes) {
      const match = route.method === method && route.pattern.exec(path);
      if (!match) continue;
      const params = Object.entries(match.groups ?? {}).map(([name, value]) => [
        name,
        decode(value),
      ]);
      return {handler: route.handler, params: Object.fromEntries(params)};
    }
    return null;
  }

  /** Whether the address belongs to a service. What the service doesn't know is no page of the app. */
  isOfService(path: string): boolean {
    return this.services.has(firstPart(path));
  }
}

const firstPart = (path: string): string => path.split('/')[1] ?? '';

export function readJson(request: CloudRequest): unknown {
  if (request.body.length === 0) return {};
  try {
    // A record named so would change what all others inherit.
    return JSON.parse(request.body.toString(), (key, value) =>
      key === '__proto__' ? undefined : value,
    );
  } catch {
    throw new HttpError(400, {message: 'The body is not JSON'});
  }
}

function decode(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    throw new HttpError(400, {message: 'The address is not well encoded'});
  }
}
