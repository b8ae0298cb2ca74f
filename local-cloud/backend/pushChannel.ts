import type {Server as HttpServer} from 'node:http';
import {type Namespace, Server} from 'socket.io';
import {type DocumentRoute, routeOfDocument} from '@/backend/sdk/documentPaths';
import {type FirestoreChangeEvent, PUSH_EVENTS, SERVICE_NAMES} from '@/backend/sdk/wire';
import type {Documents, JsonObject} from '../data/documents';
import {isLocal} from '../http/hosts';

/** Tells a learner's devices of each change to their documents. */
export class PushChannel {
  static readonly PATH = '/socket.io/';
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
      allowRequest: ({headers}, answer) => answer(null, isLocal(headers)),
    });
    this.namespaces = [this.io.of('/'), this.io.of(`/${SERVICE_NAMES.WEBSOCKET}`)];
    for (const namespace of this.namespaces) {
      namespace.use((socket, next) => {
        const uid = learnerOf(String(socket.handshake.auth.token));
        if (uid) socket.join(uid);
        next(uid ? undefined : new Error('Unauthorized'));
      });
      namespace.on('connection', socket => {
        socket.emit(PUSH_EVENTS.WELCOME, {message: 'Connected to the local cloud'});
      });
    }
    documents.onChange((path, data) => this.announce(path, data));
  }

  close(): Promise<void> {
    return this.io.close();
  }

  private announce(document: string, after: JsonObject): void {
    const route = routeOfDocument(document);
    if (!route) return;
    const change: FirestoreChangeEvent = {
      payload: {event: {document, params: paramsOf(route)}, change: {after}},
    };
    const [, uid = ''] = document.split('/');
    const message = {data: JSON.stringify(change)};
    for (const namespace of this.namespaces) namespace.to(uid).emit(PUSH_EVENTS.CHANGE, message);
  }
}

function paramsOf(route: DocumentRoute) {
  switch (route.kind) {
    case 'user':
      return {};
    case 'languageProgress':
      return {targetLanguage: route.targetLanguage};
    case 'favoriteWords':
      return {languagePair: `${route.native}_${route.target}`};
  }
}
