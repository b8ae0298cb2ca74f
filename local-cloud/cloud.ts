import type {AddressInfo} from 'node:net';
import {readAppFile} from './appFiles';
import {PushChannel} from './backend/pushChannel';
import {Database} from './data/database';
import {FolderLock} from './data/folderLock';
import {askDevServer, forwardUpgrade} from './devServer';
import {RealtimeChannel} from './firebase/realtimeChannel';
import {isLocal, serviceOf} from './http/hosts';
import {HttpError, Router} from './http/router';
import {createCloudServer} from './http/server';
import {serveAll} from './serveAll';
import {SpeechChannel} from './speech/speechChannel';
import {TutorRooms} from './tutor/tutorRooms';

interface CloudSettings {
  /** 0 takes a free one. */
  port: number;
  /** Where everything is kept that the services confirmed. */
  dataFolder: string;
  /** What the app can download. */
  contentFolder?: string;
  /** Serves the app while it is being worked on; without it the built files are served. */
  devServer?: string;
}

export interface RunningCloud {
  url: string;
  close(): Promise<void>;
}

/** Starts all outside services, and the built app, at one port of this machine. */
export async function startCloud({
  port,
  dataFolder,
  contentFolder,
  devServer,
}: CloudSettings): Promise<RunningCloud> {
  const lock = new FolderLock(dataFolder);
  await lock.check();
  const database = await Database.open(dataFolder);
  const router = new Router();
  const {documents, learnerOfToken, realtime, speech, tutorRooms} = serveAll(router, {
    database,
    dataFolder,
    contentFolder,
  });
  router.on('GET', '/health', () => ({json: {id: lock.id}}));

  const server = createCloudServer(async request => {
    const route = router.find(request.method, request.path);
    try {
      if (route) return await route.handler({...request, params: route.params});
      if (serviceOf(request.headers.host) || router.isOfService(request.path)) {
        throw new HttpError(404, {message: 'Not found'});
      }
      return await (devServer ? askDevServer(devServer, request) : readAppFile(request));
    } finally {
      // A client may rely on what it was told, so that has to outlast a kill.
      await database.synced();
    }
  });
  const pushChannel = new PushChannel(server, documents, learnerOfToken);
  const realtimeChannel = new RealtimeChannel(realtime, learnerOfToken);
  server.on('upgrade', (request, socket, head) => {
    if (!isLocal(request.headers)) {
      socket.destroy();
    } else if (request.url?.startsWith(RealtimeChannel.PATH)) {
      realtimeChannel.accept(request, socket, head);
    } else if (request.url?.startsWith(SpeechChannel.PATH)) {
      speech.accept(request, socket, head);
    } else if (request.url?.startsWith(TutorRooms.PATH)) {
      tutorRooms.accept(request, socket, head);
    } else if (devServer && !request.url?.startsWith(PushChannel.PATH)) {
      forwardUpgrade(devServer, request, socket, head);
    }
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  const address = server.address() as AddressInfo;
  lock.hold(`http://127.0.0.1:${address.port}`);
  return {
    url: `http://localhost:${address.port}`,
    close: async () => {
      realtimeChannel.close();
      speech.close();
      tutorRooms.close();
      server.closeAllConnections();
      await pushChannel.close();
      await database.close();
    },
  };
}
