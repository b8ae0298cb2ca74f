import {join} from 'node:path';
import {SERVICE_NAMES, type ServiceName} from '@/backend/sdk/wire';
import {Accounts} from './accounts/accounts';
import {Mailbox} from './accounts/mailbox';
import {Tokens} from './accounts/tokens';
import {serveCurriculum} from './backend/curriculumService';
import {serveFavorites} from './backend/favoritesService';
import {serveProfile} from './backend/profileService';
import {serveProgress} from './backend/progressService';
import {Service} from './backend/service';
import {serveSettings} from './backend/settingsService';
import {serveStreak} from './backend/streakService';
import {serveConsole} from './console/console';
import {Events} from './console/events';
import {Country, serveChina} from './content/chinaServer';
import {CourseContent} from './content/courseContent';
import type {Database} from './data/database';
import {Documents} from './data/documents';
import {serveAuthentication} from './firebase/authentication';
import {serveDocuments} from './firebase/documentDatabase';
import {serveFunctions} from './firebase/functions';
import {RealtimeTree} from './firebase/realtimeTree';
import {RemoteConfig} from './firebase/remoteConfig';
import {serveStorage} from './firebase/storage';
import {StoredFiles} from './firebase/storedFiles';
import type {CloudRequest, Router} from './http/router';
import {Leaderboard} from './learners/leaderboard';
import {Learners} from './learners/learners';
import {serveNotes} from './site/notes';
import {serveWebsite} from './site/website';
import {Ears} from './speech/ears/ears';
import {SpeechChannel} from './speech/speechChannel';
import {TutorCourse} from './tutor/lesson/tutorCourse';
import {TutorRooms} from './tutor/tutorRooms';

const CONTENT_FOLDER = join(__dirname, '../sample-course/content');
const NOTES_FOLDER = join(__dirname, '../sample-course/notes');
const DEFAULT_MAXIMUM_SAVERS = 2;

interface Place {
  database: Database;
  dataFolder: string;
  /** What the app can download. */
  contentFolder?: string;
}

/** Registers everything that answers requests, and gives what also speaks over open channels. */
export function serveAll(
  router: Router,
  {database, dataFolder, contentFolder = CONTENT_FOLDER}: Place,
) {
  const accounts = new Accounts(database);
  const tokens = new Tokens(database);
  const mailbox = new Mailbox(database);
  const documents = new Documents(database);
  const learners = new Learners(documents, accounts);
  const events = new Events(database, accounts);
  const country = new Country(database);
  const content = new CourseContent(contentFolder);
  const files = new StoredFiles(database, dataFolder, contentFolder);
  const realtime = new RealtimeTree(database, join(__dirname, 'realtimeDatabase.json'));
  const remoteConfig = new RemoteConfig(join(__dirname, 'remoteConfig.json'));
  const leaderboard = new Leaderboard(database, accounts, realtime);
  const tutorCourse = new TutorCourse(contentFolder, content);
  const tutorRooms = new TutorRooms(database, tokens, tutorCourse);
  accounts.onRemoved((uid, email) => {
    files.remove(`vantu/images/profile/${uid}`);
    realtime.forget(uid);
    tutorRooms.forget(uid);
    if (email) mailbox.forget(email);
  });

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
  serveFunctions(
    router,
    {accounts, content, leaderboard, learners, mailbox, tokens, tutorRooms},
    learnerOf,
  );
  tutorRooms.serve(router);
  remoteConfig.serve(router);
  events.serve(router);
  serveWebsite(router);
  serveNotes(router, NOTES_FOLDER);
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
  serveProgress(service(SERVICE_NAMES.PROGRESS), {accounts, learners, database, content});
  serveSettings(service(SERVICE_NAMES.SETTINGS), learners);
  serveStreak(service(SERVICE_NAMES.STREAK), learners, maximumSavers);

  const ears = new Ears(language => content.recordedLines(language));
  const speech = new SpeechChannel(ears, tokens);
  return {documents, learnerOfToken, realtime, speech, tutorRooms};
}
