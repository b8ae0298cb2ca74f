import type {AddressInfo} from 'node:net';
import {readAppFile} from './appFiles';
import {Database} from './data/database';
import {Router} from './http/router';
import {createCloudServer} from './http/server';

export interface CloudSettings {
  /** 0 takes a free one. */
  port: number;
  /** Where everything is kept that the services confirmed. */
  dataFolder: string;
}

export interface RunningCloud {
  url: string;
  close(): Promise<void>;
}

/** Starts all outside services, and the built app, at one port of this machine. */
export async function startCloud({port, dataFolder}: CloudSettings): Promise<RunningCloud> {
  const database = await Database.open(dataFolder);
  const router = new Router();
  router.on('GET', '/health', () => ({json: {ok: true}}));

  const server = createCloudServer(async request => {
    const route = router.find(request.method, request.path);
    const reply = route
      ? await route.handler({...request, params: route.params})
      : await readAppFile(request);
    // A client may rely on what it was told, so that has to outlast a kill.
    await database.synced();
    return reply;
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      server.closeAllConnections();
      await new Promise(resolve => server.close(resolve));
      await database.close();
    },
  };
}
