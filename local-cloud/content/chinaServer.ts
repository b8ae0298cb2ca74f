import {readdir, readFile} from 'node:fs/promises';
import {join} from 'node:path';
import {zipSync} from 'fflate';
import {z} from 'zod';
import type {Database, Table} from '../data/database';
import type {RealtimeTree} from '../firebase/realtimeTree';
import type {StoredFiles} from '../firebase/storedFiles';
import {type CloudRequest, HttpError, type Reply, type Router, readJson} from '../http/router';

/** The pictures of the words, which the app has, too. */
const PICTURES = join(__dirname, '../../src/images/units');
const COURSE_TABLE = 'data/languageFeatures/byId';
const NUMBERS = /[\w-]+\/writtenNumbers\/writtenNumbers\.json$/;
const ENGLISH_NUMBERS = 'en/writtenNumbers/writtenNumbers.json';
const DEFAULT_COUNTRY = 'TH';

/** Where the device seems to be; "CN" makes the app use this server's content. */
export class Country {
  private readonly table: Table<string>;

  constructor(database: Database) {
    this.table = database.table('settings');
  }

  get(): string {
    return this.table.get('country') ?? DEFAULT_COUNTRY;
  }

  set(country: string): void {
    this.table.set('country', country);
  }
}

/** The content server for China: the same files as in the cloud storage, under its own protocol. */
export function serveChina(
  router: Router,
  {country, files, realtime}: {country: Country; files: StoredFiles; realtime: RealtimeTree},
): void {
  const fileReply = async (name: string, token: string | null = null): Promise<Reply> => {
    const bytes = files.isOpen(name, token) ? await files.read(name) : null;
    if (!bytes) throw new HttpError(404, {message: 'Not found'});
    return {bytes, headers: {'content-type': 'application/octet-stream'}};
  };

  const find = async (name: string) => (files.isOpen(name, null) ? files.describe(name, '') : null);

  router.on('GET', '/china/ipInfo', () => ({json: {country: country.get()}}));

  router.on('POST', '/china/fetchContentByPath', async request => {
    const {path} = z.object({path: z.string()}).parse(readJson(request));
    if (path === COURSE_TABLE) return {json: realtime.get(COURSE_TABLE)};
    const name = path.replace(/_json$/, '.json');
    // Where a language has no translations the app asks for English ones, but for numbers it never does.
    const file = (await find(name)) ?? (await find(name.replace(NUMBERS, ENGLISH_NUMBERS)));
    // An empty record says that there is nothing; a folder's names say that there is something.
    if (!file) return {json: await files.list(name)};
    return {
      json: {url: addressOf(request, file.name), hash: file.md5Hash, fileSize: Number(file.size)},
    };
  });

  router.on('POST', '/china/fetchContent', request => {
    const {url} = z.object({url: z.url()}).parse(readJson(request));
    const {searchParams} = new URL(url);
    return fileReply(searchParams.get('name') ?? '', searchParams.get('token'));
  });

  router.on('GET', '/china/downloadZipFile/sounds/{language}/{file}', ({params}) => {
    const {file = '', language} = params;
    const folder = file.startsWith('chat') ? 'vantu/content/chatbots/sounds' : 'data/zip/sounds';
    return fileReply(`${folder}/${language}/${file}`);
  });

  router.on('GET', '/china/downloadZipFile/image/aa/{file}', async ({params}): Promise<Reply> => {
    const folder = join(PICTURES, /^unit\d+/.exec(params.file ?? '')?.[0] ?? 'none');
    const names = await readdir(folder).catch(() => []);
    const pictures = names.map(async name => [name, await readFile(join(folder, name))] as const);
    return {bytes: Buffer.from(zipSync(Object.fromEntries(await Promise.all(pictures))))};
  });
}

function addressOf({origin}: CloudRequest, name: string): string {
  return `${origin}/china/content?name=${encodeURIComponent(name)}`;
}
