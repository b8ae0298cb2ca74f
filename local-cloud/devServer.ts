import type {IncomingMessage} from 'node:http';
import {connect} from 'node:net';
import type {Duplex} from 'node:stream';
import {setTimeout} from 'node:timers/promises';
import type {CloudRequest, Reply} from './http/router';

/** Headers that belong to one connection and not to its content. */
const HOP_HEADERS = [
  'connection',
  'content-encoding',
  'content-length',
  'host',
  'transfer-encoding',
];

export async function devServerReady(address: string): Promise<void> {
  while (!(await fetch(`${address}/status`).catch(() => null))) await setTimeout(500);
}

/** Gets the app from Metro instead of the built files: it compiles each change at once. */
export async function askDevServer(address: string, request: CloudRequest): Promise<Reply> {
  const query = request.query.size > 0 ? `?${request.query}` : '';
  const headers = Object.entries(request.headers).filter(([name]) => !HOP_HEADERS.includes(name));
  const response = await fetch(`${address}${request.path}${query}`, {
    method: request.method,
    headers: headers.map(([name, value]) => [name, String(value)]),
    body: request.body.length > 0 ? new Uint8Array(request.body) : undefined,
  });
  const given = [...response.headers].filter(([name]) => !HOP_HEADERS.includes(name));
  return {
    status: response.status,
    headers: Object.fromEntries(given),
    bytes: Buffer.from(await response.arrayBuffer()),
  };
}

/** Hands a WebSocket through; over it Metro sends what has changed. */
export function forwardUpgrade(
  address: string,
  request: IncomingMessage,
  socket: Duplex,
  head: Buffer,
): void {
  const {hostname, port, host} = new URL(address);
  const upstream = connect(Number(port), hostname, () => {
    const headers = Object.entries({...request.headers, host, origin: address});
    const lines = headers.map(([name, value]) => `${name}: ${value}`);
    upstream.write(`GET ${request.url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`);
    upstream.write(head);
    upstream.pipe(socket).pipe(upstream);
  });
  upstream.on('error', () => socket.destroy());
  socket.on('error', () => upstream.destroy());
}
