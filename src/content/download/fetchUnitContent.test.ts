/*
 * Runs the download thunks against the app's store, while lookup, download, reading and unpacking
 * are mocks, so that the steps between them and the state they leave are what gets tested. Tests
 * of a whole unit go through `fetchUnit`, which dispatches the download of unit 01 and gathers the
 * progress and the resulting state. The store is shared by the tests, so target language, offline
 * content, error and mocks are put back before each one.
 */
import {markTransientNetworkError} from '@/backend/errors/transientErrors';
import {contentDataSelectors} from '@/store/slices/contentData';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {DownloadError} from '../files/downloadErrors';
import {validateDownloadedContent} from '../files/downloadFiles';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {downloadStorageFile, readAndCleanupCacheFile} from '../files/storageFiles';
import {unzipFile} from '../files/unzipFile';
import {LESSONS} from './contentSchemas';
import {fetchUnitContent} from './fetchUnitContent';
import {fetchUnitSoundsOnly} from './fetchUnitSounds';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));
jest.mock('../files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('../files/storageFiles', () => ({
  downloadStorageFile: jest.fn(),
  readAndCleanupCacheFile: jest.fn(),
}));
jest.mock('../files/unzipFile', () => ({
  UNIT_SOUNDS: 'unit_sounds',
  unzipFile: jest.fn(async () =>
    ['a0101001.mp3', 'a0101000@2x.png', 'a0201000.mp3', '.mp3'].map(name => ({name})),
  ),
}));

const lookUp = fetchFirebaseContent as jest.Mock;
const download = downloadStorageFile as jest.Mock;

/**
 * Timers that the dispatch sets run at once under fake timers; real ones must be back before a
 * download is awaited.
 */
const teach = (course: {hasWriting: boolean}) => {
  jest.useFakeTimers();
  store.dispatch(fetchedLanguageCourses({th: course}));
  jest.runAllTimers();
  jest.useRealTimers();
};

beforeEach(() => {
  // This forgets calls but keeps implementations, so `unzipFile` goes on giving its list. Mocks
  // that a test reprograms need `mockReset` as well, or their failures would reach the next test.
  jest.clearAllMocks();
  store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
  store.dispatch(offlineContentActions.resetOfflineContent());
  store.dispatch(uiActions.setTriggerError({code: '', message: ''}));
  lookUp
    .mockReset()
    .mockImplementation(async path => ({url: path, hashKey: `#${path}`, fileSize: 1}));
  download.mockReset().mockImplementation(async url => url);
  // An empty object passes the schemas of lessons, numbers and characters alike, so one answer
  // serves every text file.
  (readAndCleanupCacheFile as jest.Mock).mockReset().mockResolvedValue('{}');
});

/**
 * The progress callback also decides about the notice: without it `processUnitContent` would leave
 * the error of the UI state untouched.
 */
async function fetchUnit() {
  const progress: number[] = [];
  await store.dispatch(fetchUnitContent('01', percentage => progress.push(percentage)));
  const {offlineContent, ui} = store.getState();
  return {progress, units: offlineContent.downloadedUnits, error: ui.currentError, ui};
}

test('a unit comes whole, with the progress of each phase', async () => {
  teach({hasWriting: true});
  const {progress, units, error, ui} = await fetchUnit();
  expect(progress).toHaveLength(33);
  // 11 files with 3 steps each make 33 reports. The first is round(1 / 33 * 100) - 10 = -7;
  // lookups end at index 10 with 33 - 10 = 23, downloads at index 21 with 67 - 10 = 57, reading at
  // index 32 with 100 - 10 = 90.
  expect([0, 1, 2, 10, 21, 32].map(step => progress[step])).toEqual([-7, -4, -1, 23, 57, 90]);
  expect(units).toEqual(['01']);
  expect(error.message).toBe('');
  expect(ui.downloading).toBe(false);
  expect(contentDataSelectors.selectUnitSounds(store.getState())['01']).toEqual({
    content: {a0101000: 'unit_sounds/a0101000.mp3', a0101001: 'unit_sounds/a0101001.mp3'},
    hash: '#data/zip/sounds/th/unit01.zip',
    size: 1,
  });
});

test('a language without writing has no characters to fetch', async () => {
  teach({hasWriting: false});
  const {progress, units} = await fetchUnit();
  // The pattern covers both files that depend on writing, the archive `characters.zip` and the
  // JSON file in the folder `characters`.
  expect(lookUp.mock.calls.map(([path]) => path).filter(path => /characters/.test(path))).toEqual(
    [],
  );
  // The two files that are not needed still count in the total of 33, but only 31 steps are
  // reported: round(31 / 33 * 100) - 10 = 84.
  expect(progress.at(-1)).toBe(84);
  expect(units).toEqual(['01']);
});

test('after a broken connection the whole unit is tried once more', async () => {
  download.mockRejectedValueOnce(markTransientNetworkError(new TypeError('Failed to fetch')));
  const {progress, units, error} = await fetchUnit();
  // Each attempt counts from the start again, so its first step reports -7 once more; two of them
  // prove two attempts.
  expect(progress.filter(percentage => percentage === -7)).toHaveLength(2);
  expect(units).toEqual(['01']);
  expect(error.message).toBe('');
});

test.each([
  [
    'a file that is missing',
    () => lookUp.mockRejectedValue(new DownloadError('no such file')),
    {code: 'DownloadError', message: 'no such file'},
  ],
  [
    'an address with a token',
    () => download.mockRejectedValue(new Error('incomplete: https://x/y?alt=media&token=secret')),
    {code: 'Error', message: 'incomplete: https://x/y?alt=media&token='},
  ],
  [
    'an error in place of the content',
    () => (readAndCleanupCacheFile as jest.Mock).mockResolvedValue('{"error": {"code": 404}}'),
    {code: 'Error', message: expect.stringMatching(/./)},
  ],
  [
    'words that are no texts',
    () =>
      (readAndCleanupCacheFile as jest.Mock).mockResolvedValue('[{"a0101000": {"original": 5}}]'),
    {code: 'Error', message: 'The downloaded file is damaged'},
  ],
  [
    'alternatives that are no texts',
    () =>
      (readAndCleanupCacheFile as jest.Mock).mockResolvedValue(
        '[{"a0101000": {"alternatives": [5]}}]',
      ),
    {code: 'Error', message: 'The downloaded file is damaged'},
  ],
  [
    'a failure without words',
    () => lookUp.mockRejectedValue(new DownloadError('')),
    {code: 'DownloadError', message: 'DownloadError'},
  ],
])('%s ends in a notice', async (_, breakIt, expected) => {
  // The rows fail for good, not once, because a second attempt would otherwise succeed and leave
  // no notice.
  breakIt();
  const {units, error, ui} = await fetchUnit();
  expect(units).toEqual([]);
  expect(error).toEqual(expected);
  expect(ui.downloading).toBe(false);
});

test.each([
  ['alternatives of another kind', [{a0101000: {original: 'x', alternatives: {}}}]],
  ['no alternatives', [{a0101000: {original: 'x', alternatives: null}}]],
  ['a lesson without items', [{a0101000: {original: 'x'}}, [], null]],
])('%s is no damage', (_, content) => {
  // Only a list with something other than texts is refused as alternatives, so an object and null
  // pass. An empty list or null may stand in place of a lesson.
  expect(validateDownloadedContent(JSON.stringify(content), LESSONS)).toEqual(content);
});

test.each([
  ['a unit', fetchUnitContent],
  ['sounds', fetchUnitSoundsOnly],
])('%s of a course that the learner has left: nothing is unpacked or stored', async (_, fetch) => {
  // `fetchUnitSoundsOnly` returns early unless both languages are set, and then `download` would
  // never be called.
  store.dispatch({type: 'update_native_language', nativeLanguage: 'en'});
  download.mockImplementation(async url => {
    // The course changes while the download is under way, which is after `watchCourse` has noted
    // the old one and before unpacking asks whether it still holds.
    store.dispatch({type: 'update_target_language', targetLanguage: 'es'});
    return url;
  });
  await store.dispatch<unknown>(fetch('01'));
  expect(download).toHaveBeenCalled();
  expect(unzipFile).not.toHaveBeenCalled();
  expect(store.getState().offlineContent.downloadedUnits).toEqual([]);
});
