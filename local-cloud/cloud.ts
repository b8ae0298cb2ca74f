import type {AddressInfo} from 'node:net';
import {join} from 'node:path';
import {SERVICE_NAMES, type ServiceName} from '@/backend/sdk/wire';
import {Accounts} from './accounts/accounts';
import {Mailbox} from './accounts/mailbox';
import {Tokens} from './accounts/tokens';
import {readAppFile} from './appFiles';
import {serveCurriculum} from './backend/curriculumService';
import {serveFavorites} from './backend/favoritesService';
import {serveProfile} from './backend/profileService';
import {serveProgress} from './backend/progressService';
import {PushChannel} from './backend/pushChannel';
import {Service} from './backend/service';
import {serveSettings} from './backend/settingsService';
import {serveStreak} from './backend/streakService';
import {serveConsole} from './console/console';
import {Events} from './console/events';
import {Country, serveChina} from './content/chinaServer';
import {CourseContent} from './content/courseContent';
import {Database} from './data/database';
import {Documents} from './data/documents';
import {askDevServer, forwardUpgrade} from './devServer';
import {serveAuthentication} from './firebase/authentication';
import {serveDocuments} from './firebase/documentDatabase';
import {serveFunctions} from './firebase/functions';
import {RealtimeChannel} from './firebase/realtimeChannel';
import {RealtimeTree} from './firebase/realtimeTree';
import {RemoteConfig} from './firebase/remoteConfig';
import {serveStorage} from './firebase/storage';
import {StoredFiles} from './firebase/storedFiles';
import {isLocal, serviceOf} from './http/hosts';
import {type CloudRequest, HttpError, Router} from './http/router';
import {createCloudServer} from './http/server';
import {Leaderboard} from './learners/leaderboard';
import {Learners} from './learners/learners';
import {serveNotes} from './site/notes';
import {serveWebsite} from './site/website';

const CONTENT_FOLDER = join(__dirname, '../sample-course/content');
const NOTES_FOLDER = join(__dirname, '../sample-course/notes');
const DEFAULT_MAXIMUM_SAVERS = 2;

export interface CloudSettings {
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
  contentFolder = CONTENT_FOLDER,
  devServer,
}: CloudSettings): Promise<RunningCloud> {
  const database = await Database.open(dataFolder);
  const router = new Router();
  const accounts = new Accounts(database);
  const tokens = new Tokens(database);
  const mailbox = new Mailbox(database);
  const documents = new Documents(database);
  const learners = new Learners(documents, accounts);
  const events = new Events(database);
  const country = new Country(database);
  const content = new CourseContent(contentFolder);
  const files = new StoredFiles(database, dataFolder, contentFolder);
  const realtime = new RealtimeTree(database, join(__dirname, 'realtimeDatabase.json'));
  const remoteConfig = new RemoteConfig(join(__dirname, 'remoteConfig.json'));
  const leaderboard = new Leaderboard(database, accounts, realtime);
  accounts.onRemoved(uid => files.remove(`vantu/images/profile/${uid}`));

  /** Who sends a token is its learner, as long as the account exists. */
  const learnerOfToken = (token: string) => {
    const uid = tokens.readIdToken(token)?.sub;
    return uid && accounts.get(uid) ? uid : null;
  };
  const learnerOf = ({headers}: CloudRequest) =>
    learnerOfToken(headers.authorization?.replace(/^(Bearer|Firebase) /, '') ?? '');

  serveAuthentication(router, {database, accounts, tokens, mailbox});
  serveDocuments(router, documents, learnerOf);
  serveStorage(router, files, learnerOf);
  serveFunctions(router, {accounts, content, leaderboard, learners, mailbox}, learnerOf);
  remoteConfig.serve(router);
  events.serve(router);
  serveWebsite(router);
  serveChina(router, {country, files, realtime});
  serveConsole(router, {
    accounts,
    country,
    documents,
    events,
    learners,
    mailbox,
    realtime,
    remoteConfig,
  });

  const service = (name: ServiceName) => new Service(router, name, learnerOf);
  const maximumSavers = () =>
    Number(remoteConfig.values().streakSaverMaxEarned ?? DEFAULT_MAXIMUM_SAVERS);
  serveCurriculum(service(SERVICE_NAMES.CURRICULUM), content);
  serveFavorites(service(SERVICE_NAMES.FAVORITES), learners);
  serveProfile(service(SERVICE_NAMES.PROFILE), learners);
  serveProgress(service(SERVICE_NAMES.PROGRESS), {learners, database, content});
  serveSettings(service(SERVICE_NAMES.SETTINGS), learners);
  serveStreak(service(SERVICE_NAMES.STREAK), learners, maximumSavers);
  serveNotes(router, NOTES_FOLDER);
  router.on('GET', '/health', () => ({json: {ok: true}}));

  const server = createCloudServer(async request => {
    const route = router.find(request.method, request.path);
    try {
      if (route) return await route.handler({...request, params: route.params});
      if (serviceOf(request.headers.host)) throw new HttpError(404, {message: 'Not found'});
      return await (devServer ? askDevServer(devServer, request) : readAppFile(request));
    } finally {
      // A client may rely on what it was told, so that has to outlast a kill.
      await database.synced();
    }
  });
  const pushChannel = new PushChannel(server, documents, learnerOfToken);
  const realtimeChannel = new RealtimeChannel(realtime, learnerOfToken);
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith(RealtimeChannel.PATH) && isLocal(request.headers)) {
      realtimeChannel.accept(request, socket, head);
    } else if (devServer && !request.url?.startsWith(PushChannel.PATH)) {
      forwardUpgrade(devServer, request, socket, head);
    }
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      realtimeChannel.close();
      server.closeAllConnections();
      await pushChannel.close();
      await database.close();
    },
  };
}
