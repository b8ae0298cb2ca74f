/*
 * Lets clients subscribe to paths of the realtime tree over a WebSocket. `accept` takes over an
 * upgrade request, and `serve` then keeps the learner and the subscriptions of that one connection
 * in its closure. Incoming frames are joined by `gatherPieces`, parsed and handled; answers and
 * changes leave through `sendPieces`. The tree is only read and listened to, after `mayRead` has
 * agreed to the path.
 */
import {randomBytes} from 'node:crypto';
import type {IncomingMessage} from 'node:http';
import type {Duplex} from 'node:stream';
import {type WebSocket, WebSocketServer} from 'ws';
import type {RealtimeTree} from './realtimeTree';

/**
 * Counted in characters of the string, not in bytes.
 */
const LONGEST_FRAME = 16_384;

interface ClientMessage {
  t: 'c' | 'd';
  /**
   * `r` is the client's request number, sent back in the answer so that the two can be matched.
   */
  d: {t?: string; r?: number; a?: string; b?: {p?: string; cred?: string}};
}

/**
 * The realtime database's WebSocket protocol, for reading: the app writes nothing there. Long
 * messages travel as a frame with the number of pieces, followed by the pieces.
 */
export class RealtimeChannel {
  static readonly PATH = '/.ws';
  /**
   * With `noServer` it opens no port of its own, so upgrades have to be handed to `accept`.
   */
  private readonly server = new WebSocketServer({noServer: true});

  constructor(
    private readonly tree: RealtimeTree,
    private readonly learnerOf: (token: string) => string | null,
  ) {
    this.server.on('connection', (socket, request) => this.serve(socket, request));
  }

  accept(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    this.server.handleUpgrade(request, socket, head, client => {
      // `handleUpgrade` does not raise this event itself; without it `serve` would never run.
      this.server.emit('connection', client, request);
    });
  }

  close(): void {
    for (const client of this.server.clients) client.terminate();
  }

  private serve(socket: WebSocket, request: IncomingMessage): void {
    // Holds one stop function per path, so asking again for a path replaces its listener instead
    // of doubling the pushes.
    const subscriptions = new Map<string, () => void>();
    let learner: string | null = null;
    const send = (message: object) => sendPieces(socket, JSON.stringify(message));
    const answer = (r: number | undefined, status: string, data: unknown = {}) =>
      send({t: 'd', d: {r, b: {s: status, d: data}}});

    function unlisten(path: string): void {
      subscriptions.get(path)?.();
      subscriptions.delete(path);
    }

    const handle = ({t, d}: ClientMessage) => {
      if (t === 'c') {
        if (d.t === 'p') send({t: 'c', d: {t: 'o', d: null}});
        return;
      }
      // Takes one slash off each end, `/data/x/` becoming `data/x`, which is the form that
      // `mayRead` compares.
      const path = (d.b?.p ?? '').replace(/^\/|\/$/g, '');
      switch (d.a) {
        case 'auth':
          // A credential that is not accepted also ends an earlier sign-in on this connection.
          learner = this.learnerOf(d.b?.cred ?? '');
          answer(d.r, learner ? 'ok' : 'invalid_token', learner ? {auth: {}} : 'Invalid token');
          break;
        case 'unauth':
          learner = null;
          answer(d.r, 'ok');
          break;
        case 'q': {
          if (!mayRead(path, learner)) {
            answer(d.r, 'permission_denied', 'Permission denied');
            break;
          }
          const push = (value: unknown) => send({t: 'd', d: {a: 'd', b: {p: path, d: value}}});
          unlisten(path);
          subscriptions.set(path, this.tree.listen(path, push));
          // The present value goes out before the `ok`, and later changes follow through the
          // listener.
          push(this.tree.get(path));
          answer(d.r, 'ok');
          break;
        }
        case 'n':
          unlisten(path);
          answer(d.r, 'ok');
          break;
        // Acknowledged without any effect; the default case would refuse it.
        case 's':
          answer(d.r, 'ok');
          break;
        default:
          answer(d.r, 'permission_denied', 'Permission denied');
      }
    };

    const gather = gatherPieces(text => handle(JSON.parse(text)));
    socket.on('message', frame => {
      try {
        gather(frame.toString());
      } catch {
        socket.close(); // not this protocol
      }
    });
    // A broken frame ends its connection; unheard, it would end the whole cloud.
    socket.on('error', () => {});
    // Otherwise the tree would keep calling listeners whose socket is closed.
    socket.on('close', () => {
      for (const stop of subscriptions.values()) stop();
    });
    const host = request.headers.host ?? 'localhost';
    const session = randomBytes(8).toString('hex');
    // The server speaks first: this greeting goes out before any request is read.
    send({t: 'c', d: {t: 'h', d: {ts: Date.now(), v: '5', h: host, s: session}}});
  }
}

/** The course list is there before anybody signs in; a learner's own nodes are theirs alone. */
function mayRead(path: string, learner: string | null): boolean {
  if (path.startsWith('data/')) return true;
  if (!learner) return false;
  // Finds the id in `organizations/users/u1/name` and also in
  // `vantu/leaderBoard/en/daily/allUsers/u1`: both belong to `u1`. Paths without an owner are open
  // only below `organizations/details/`.
  const owner = /^(?:organizations\/users|vantu\/leaderBoard\/.+\/allUsers)\/([^/]+)/.exec(
    path,
  )?.[1];
  return owner ? owner === learner : path.startsWith('organizations/details/');
}

function sendPieces(socket: WebSocket, text: string): void {
  if (text.length <= LONGEST_FRAME) {
    socket.send(text);
    return;
  }
  // `[^]` matches line breaks too, so no character is lost. A text of 40000 characters goes out as
  // `3`, then pieces of 16384, 16384 and 7232.
  const pieces = text.match(new RegExp(`[^]{1,${LONGEST_FRAME}}`, 'g')) ?? [];
  socket.send(String(pieces.length));
  for (const piece of pieces) socket.send(piece);
}

function gatherPieces(onMessage: (text: string) => void): (frame: string) => void {
  let missing = 0;
  let text = '';
  return frame => {
    // Digits are a count only while no piece is awaited; in the middle of a message they are text.
    // After `3` the next three frames are joined, and a frame without a count is a whole message.
    if (missing === 0 && /^\d{1,6}$/.test(frame)) {
      missing = Number(frame); // 0 keeps the connection alive
      return;
    }
    text += frame;
    missing = Math.max(0, missing - 1);
    if (missing > 0) return;
    const whole = text;
    // Cleared before the call, so the next message starts empty even if this one throws.
    text = '';
    onMessage(whole);
  };
}
