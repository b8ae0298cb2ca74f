import {downloadFiles} from '../files/downloadFiles';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {cacheScriptAudio, prefetchScriptAudio} from './scriptAudio';

/** What lies on the device: the place each file came from, by path. */
const mockDisk = new Map<string, string>();

jest.mock('@/platform/storage/files', () => ({
  documentDirectory: '/files',
  exists: async (path: string) => mockDisk.has(path),
  move: async (from: string, to: string) => {
    mockDisk.set(to, mockDisk.get(from) ?? from);
    mockDisk.delete(from);
  },
}));
jest.mock('@/platform/storage/keyValue', () => ({
  createKeyValue: () => {
    const values = new Map();
    return {
      getString: (key: string) => values.get(key),
      set: (key: string, value: string) => values.set(key, value),
    };
  },
}));
jest.mock('../files/downloadFiles', () => ({downloadFiles: jest.fn()}));
jest.mock('../files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('../files/storageFiles', () => ({
  getDocumentDir: () => '/files',
  downloadStorageFile: async (url: string) => url,
}));
jest.mock('../files/unzipFile', () => ({removeDirectoryRecursive: jest.fn()}));

const single = fetchFirebaseContent as jest.Mock;
const archive = downloadFiles as jest.Mock;
const fetchedAlone = () => single.mock.calls.map(([path]) => path);
const unpack = (...names: string[]) => {
  for (const name of names) mockDisk.set(`/files/script_audio_staging/${name}`, `zip:${name}`);
};

beforeEach(() => {
  mockDisk.clear();
  archive.mockReset();
  single.mockReset().mockImplementation(async path => ({url: path}));
});

test('only what the archive lacks is fetched alone, also for a tap while it comes', async () => {
  let arrive = () => {};
  archive.mockImplementation(async () => {
    await new Promise<void>(resolve => {
      arrive = resolve;
    });
    unpack('a.mp3', 'b.mp3');
  });
  const all = prefetchScriptAudio(['th/a.mp3', 'th/b.mp3', 'th/c.mp3'], 'th/all.zip');
  const tapped = cacheScriptAudio('th/b.mp3');
  await new Promise(setImmediate);
  expect(fetchedAlone()).toEqual([]);
  arrive();
  await all;
  expect(mockDisk.get(`/files/${await tapped}`)).toBe('zip:b.mp3');
  expect(fetchedAlone()).toEqual(['th/c.mp3']);

  await prefetchScriptAudio(['th/a.mp3', 'th/b.mp3', 'th/c.mp3'], 'th/all.zip');
  expect(archive).toHaveBeenCalledTimes(1);
  expect(fetchedAlone()).toHaveLength(1);
});

test('without the archive every recording comes alone, and one that fails can come later', async () => {
  archive.mockRejectedValue(new Error('no archive'));
  single.mockRejectedValueOnce(new Error('no network'));
  await prefetchScriptAudio(['th/d.mp3', 'th/e.mp3'], 'th/all.zip');
  expect([...mockDisk.values()]).toEqual(['th/e.mp3']);
  const [first, second] = await Promise.all([
    cacheScriptAudio('th/d.mp3'),
    cacheScriptAudio('th/d.mp3'),
  ]);
  expect(first).toBe(second);
  expect(fetchedAlone()).toEqual(['th/d.mp3', 'th/e.mp3', 'th/d.mp3']);
});

test('two languages with the same file name keep their own sounds', async () => {
  const thai = await cacheScriptAudio('th/same.mp3');
  const korean = await cacheScriptAudio('ko/same.mp3');
  expect(thai).toBe('script_audio/same.mp3');
  expect(mockDisk.get(`/files/${korean}`)).toBe('ko/same.mp3');
  expect(mockDisk.get(`/files/${await cacheScriptAudio('th/same.mp3')}`)).toBe('th/same.mp3');
});
