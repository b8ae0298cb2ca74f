import type {IncomingMessage} from 'node:http';
import type {Duplex} from 'node:stream';
import {WebSocketServer} from 'ws';
import type {Tokens} from '../accounts/tokens';
import type {Ears} from './ears/ears';
import {SpeechSession} from './speechSession';

/** Plays the speech service: over its client's own protocol, and with ears of its own. */
export class SpeechChannel {
  static readonly PATH = '/stt/speech/';
  private readonly server = new WebSocketServer({noServer: true});

  constructor(
    private readonly ears: Ears,
    private readonly tokens: Tokens,
  ) {}

  accept(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    const {searchParams} = new URL(request.url ?? '/', 'http://localhost');
    // Browsers can't set headers here, so the client puts them into the address.
    const token = searchParams.get('Authorization')?.replace(/^Bearer /, '') ?? '';
    if (!this.tokens.isSpeechToken(token)) {
      socket.end('HTTP/1.1 401 Unauthorized\r\n\r\n');
      return;
    }
    const [language = 'en'] = searchParams.get('language')?.split('-') ?? [];
    this.server.handleUpgrade(request, socket, head, client => {
      new SpeechSession(client, language, this.ears);
    });
  }

  close(): void {
    for (const client of this.server.clients) client.terminate();
  }
}
