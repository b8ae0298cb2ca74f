import {zipSync} from 'fflate';
import {unzip} from './unzip';

const mockFiles = new Map<string, Uint8Array>();
jest.mock('./files', () => ({
  makeDirectory: async () => {},
  readBytes: async (path: string) => mockFiles.get(path),
  writeFiles: async (written: [string, Uint8Array][]) => {
    for (const [path, content] of written) mockFiles.set(path, content);
  },
}));

const content = new Uint8Array([1]);

beforeEach(() => mockFiles.clear());

test('unpacks all files, however many there are', async () => {
  const sounds = Object.fromEntries(Array.from({length: 40}, (_, i) => [`a/${i}.mp3`, content]));
  mockFiles.set('/zip', zipSync(sounds));
  await unzip('/zip', '/to');
  expect(mockFiles.size).toBe(41);
  expect(mockFiles.get('/to/a/39.mp3')).toEqual(content);
});

test.each(['../evil', 'a/../../evil', '/evil', '..\\evil', 'C:\\evil'])(
  'refuses %s before anything is written',
  async name => {
    mockFiles.set('/zip', zipSync({'good.mp3': content, [name]: content}));
    await expect(unzip('/zip', '/to')).rejects.toThrow('outside');
    expect([...mockFiles.keys()]).toEqual(['/zip']);
  },
);
