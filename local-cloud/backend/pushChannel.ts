import type {Server as HttpServer} from 'node:http';
import {type Namespace, Server} from 'socket.io';
import type {Documents, JsonObject} from '../data/documents';
import {isLocalHost} from '../http/hosts';

const WATCHED = /^users\/([^/]+)(?:\/(languageProgress|favoriteWords)\/([^/]+))?$/;

/** Tells a learner's devices of each change to their documents. */
export class PushChannel {
  private readonly io: Server;
  /** A client without `<service>.localhost` names the service in the path. */
  private readonly namespaces: Namespace[];

  constructor(
    server: HttpServer,
    documents: Documents,
    learnerOf: (token: string) => string | null,
  ) {
    this.io = new Server(server, {
      destroyUpgrade: false, // other channels share the port
      serveClient: false,
      transports: ['websocket'],
      allowRequest: ({headers}, answer) => {
        const isLocalPage = !headers.origin || isLocalHost(new URL(headers.origin).host);
        answer(null, isLocalHost(headers.host) && isLocalPage);
      },
    });
    this.namespaces = [this.io.of('/'), this.io.of('/websocket-service')];
    for (const namespace of this.namespaces) {
      namespace.use((socket, next) => {
        const uid = learnerOf(String(socket.handshake.auth.token));
        if (uid) socket.join(uid);
        next(uid ? undefined : new Error('Unauthorized'));
      });
      namespace.on('connection', socket => {
        socket.emit('connection', {message: 'Connected to the local cloud'});
      });
    }
    documents.onChange((path, data) => this.announce(path, data));
  }

  close(): Promise<void> {
    return this.io.close();
  }

  private announce(document: string, after: JsonObject): void {
    const [, uid, kind, name] = WATCHED.exec(document) ?? [];
    if (!uid) return;
    const params = {
      ...(kind === 'languageProgress' ? {targetLanguage: name} : {}),
      ...(kind === 'favoriteWords' ? {languagePair: name} : {}),
    };
    const data = JSON.stringify({payload: {event: {document, params}, change: {after}}});
    for (const namespace of this.namespaces) namespace.to(uid).emit('firestore_change', {data});
  }
}
