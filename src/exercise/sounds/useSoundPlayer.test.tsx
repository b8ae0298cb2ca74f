/** @jest-environment ./jest.browser.js */
import {renderHook} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {useSoundPlayer} from './useSoundPlayer';

const mockFetch = jest.fn(async () => {});
const mockHeard: string[] = [];
let mockFiles: string[] = [];
jest.mock('@/content/download/fetchUnitSounds', () => ({fetchUnitSoundsOnly: () => mockFetch}));
jest.mock('@/backend/connectivity', () => ({isDeviceOnline: async () => true}));
jest.mock('@/platform/media/sound', () => ({
  loadSound: async (path: string) => {
    const name = mockFiles.find(file => path.endsWith(`/${file}.mp3`));
    if (!name) throw new Error('missing');
    return {play: async () => mockHeard.push(name) > 0, release() {}};
  },
}));

const store = createLearnerStore({});
const openRow = () => {
  const {result, unmount} = renderHook(useSoundPlayer, {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  });
  return {close: unmount, play: (word: string) => result.current.play(word, {isUnitSound: true})};
};

beforeEach(() => {
  mockHeard.length = 0;
  mockFiles = [];
  mockFetch.mockClear();
  mockFetch.mockImplementation(async () => {
    mockFiles = ['a0201000', 'a0202001'];
  });
});

test('two rows that miss their sounds fetch those of their unit once', async () => {
  await Promise.all([openRow().play('a0201000'), openRow().play('a0202001')]);
  expect(mockFetch).toHaveBeenCalledTimes(1);
  expect(mockHeard).toEqual(['a0201000', 'a0202001']);
});

test('a word whose sound comes late is not heard on the next screen', async () => {
  const row = openRow();
  const isHeard = row.play('a0201000');
  row.close();
  expect(await isHeard).toBe(false);
  expect(mockHeard).toEqual([]);
});
