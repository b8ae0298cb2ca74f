import {BugTracker} from '@/backend/errors/bugTracker';
import type {LoadedSound} from '@/platform/media/sound';
import {cancelPlayingSound, playFile, playGameAnswerSound, stopPlayingSound} from './playFile';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));
jest.mock('@/platform/storage/files', () => ({
  documentDirectory: '/files',
  exists: async () => true,
}));

/** The files that are there; what is heard, with its speed; what was cut off. */
const mockDevice = {
  files: new Set<string>(),
  heard: [] as string[],
  cut: [] as string[],
  end: () => {},
};

jest.mock('@/platform/media/sound', () => ({
  claimAudio: async () => {},
  loadSound: async (source: string): Promise<LoadedSound> => {
    if (!mockDevice.files.has(String(source))) throw new Error(`no ${source}`);
    const name = String(source).replace(/^.*\/|\.mp3$/g, '');
    let end: ((reachedEnd: boolean) => void) | undefined;
    return {
      duration: 1,
      play: ({rate} = {}) => {
        mockDevice.heard.push(`${name} ${rate}`);
        return new Promise(resolve => {
          end = resolve;
          mockDevice.end = () => resolve(true);
        });
      },
      pause() {},
      release() {
        mockDevice.cut.push(name);
        end?.(false);
      },
    };
  },
}));

const hello = '/files/unit_sounds/hello.mp3';
const settle = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  stopPlayingSound();
  Object.assign(mockDevice, {files: new Set([hello]), heard: [], cut: []});
  jest.mocked(BugTracker.notify).mockClear();
});

test.each([
  [0.5, 0.5],
  [0.75, 0.25],
  [1, 0.5],
  [1.5, 1],
])('a voice at speed %d is slowed to %d', async (speed, slowed) => {
  const played = playFile('hello', {isUnitSound: true, voiceSpeed: speed, slowMode: true});
  await settle();
  mockDevice.end();
  await expect(played).resolves.toBe(true);
  expect(mockDevice.heard).toEqual([`hello ${slowed}`]);
});

test('a missing sound is fetched once, and heard when it has come', async () => {
  mockDevice.files.clear();
  const download = jest.fn(async () => {
    mockDevice.files.add(hello);
    return true;
  });
  const played = playFile('hello', {isUnitSound: true, download});
  await settle();
  mockDevice.end();
  await expect(played).resolves.toBe(true);

  mockDevice.files.clear();
  download.mockResolvedValue(true).mockImplementation(async () => true);
  await expect(playFile('hello', {isUnitSound: true, download})).rejects.toThrow('no ');
  expect(download).toHaveBeenCalledTimes(2);
  expect(BugTracker.notify).toHaveBeenCalledTimes(1);
});

test('a cancelled sound stays silent, even when its download ends under a newer sound', async () => {
  let finishDownload = () => {};
  const download = () =>
    new Promise<boolean>(resolve => {
      finishDownload = () => {
        mockDevice.files.add('/files/unit_sounds/late.mp3');
        resolve(true);
      };
    });
  const late = playFile('late', {isUnitSound: true, download});
  await settle();
  cancelPlayingSound();
  void playFile('hello', {isUnitSound: true});
  await settle();
  finishDownload();
  await expect(late).resolves.toBe(false);
  expect(mockDevice).toMatchObject({heard: ['hello 1'], cut: []});
});

test('with effects off an answer only ends what was playing', async () => {
  const played = playFile('hello', {isUnitSound: true});
  await settle();
  playGameAnswerSound(true, false);
  await expect(played).resolves.toBe(false);
  expect(mockDevice.heard).toEqual(['hello 1']);
  expect(BugTracker.notify).not.toHaveBeenCalled();
});
