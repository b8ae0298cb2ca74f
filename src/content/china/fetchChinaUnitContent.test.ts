import {nativeLanguageUpdated, targetLanguageUpdated} from '@/store/learnerActions';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {downloadStorageFile} from '../files/storageFiles';
import {fetchChinaUnitContent} from './fetchChinaUnitContent';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/lib/http', () => ({
  // The server holds no texts in German, and says where the others are.
  httpFetch: async (_: string, {body}: {body: string}) => {
    const {path} = JSON.parse(body);
    const hashKey = path.includes('sentences') ? null : `#${path}`;
    return {json: async () => (path.endsWith('/de') ? {} : {url: path, hashKey, hash: null})};
  },
}));
jest.mock('../files/fetchFirebaseContent', () => ({}));
jest.mock('../files/storageFiles', () => ({
  downloadStorageFile: jest.fn(),
  readAndCleanupCacheFile: async (path: string) => path,
}));
jest.mock('../files/unzipFile', () => ({
  UNIT_IMAGES: 'unit_images',
  UNIT_SOUNDS: 'unit_sounds',
  unzipFile: async () => [{name: 'a0101000.mp3'}],
}));

const download = downloadStorageFile as jest.Mock;
/** Each text tells where it came from. */
const answerWithPath = async (_url: string, {body}: {body?: string} = {}) => {
  const path: string = body ? JSON.parse(body).url : '/archive';
  const numbers = {5: path, 6: null};
  return JSON.stringify(path.includes('Numbers') ? numbers : [{a0101000: {original: path}}]);
};

async function fetchUnit() {
  const progress: number[] = [];
  await store.dispatch(fetchChinaUnitContent('01', percentage => progress.push(percentage)));
  const {contentData, offlineContent, ui} = store.getState();
  return {contentData, progress, units: offlineContent.downloadedUnits, error: ui.currentError};
}

beforeEach(() => {
  store.dispatch(nativeLanguageUpdated('de'));
  store.dispatch(targetLanguageUpdated('th'));
  store.dispatch(offlineContentActions.resetOfflineContent());
  store.dispatch(uiActions.setTriggerError({code: '', message: ''}));
  download.mockReset().mockImplementation(answerWithPath);
});

test('English texts stand in for a language that the server lacks, but not its numbers', async () => {
  const {contentData, progress, units} = await fetchUnit();
  expect(contentData.localeWords['01']).toMatchObject({
    content: [{a0101000: {original: 'vantu/content/courses/en/words/1_json'}}],
  });
  expect(contentData.localeWrittenNumbers['01']).toMatchObject({
    content: {5: 'vantu/content/courses/de/writtenNumbers/writtenNumbers_json'},
  });
  expect(contentData.targetSentences['01']).toMatchObject({hash: '', size: 0});
  expect(contentData.unitSounds['01']?.hash).toBe('china');
  expect(progress).toEqual([8, 17, 25, 33, 42, 50, 58, 67, 75, 83, 92, 100]);
  expect(units).toEqual(['01']);
});

test('one file that fails keeps the unit out, and the learner hears of it', async () => {
  download.mockImplementation(async (...request: Parameters<typeof answerWithPath>) => {
    const file = await answerWithPath(...request);
    return file.includes('th/sentences') ? '{"error": {"code": 404}}' : file;
  });
  const {progress, units, error} = await fetchUnit();
  expect(progress.at(-1)).toBe(100);
  expect(units).toEqual([]);
  expect(error.message).not.toBe('');
});
