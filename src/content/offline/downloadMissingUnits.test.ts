import {freeSpace} from '@/platform/storage/files';
import {nativeLanguageUpdated} from '@/store/learnerActions';
import {updateRemoteConfig} from '@/store/slices/configs';
import {curriculumActions} from '@/store/slices/curriculum';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {downloadAllUnits, setUnits} from '@/store/slices/offlineMode';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {fetchUnitContent} from '../download/fetchUnitContent';
import {buildStatusTable} from './courseUnits';
import {downloadMissingUnits} from './downloadMissingUnits';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/platform/storage/files', () => ({freeSpace: jest.fn()}));
jest.mock('../unique-course/downloadSpecificUnitContent', () => ({}));
jest.mock('../dialogue-trainer/fetchChatbot', () => ({}));
jest.mock('../download/fetchUnitContent', () => ({fetchUnitContent: jest.fn()}));

const fetchUnit = fetchUnitContent as unknown as jest.Mock;
const GIGABYTE = 2 ** 30;

/** Unit ids whose download has begun, in order; they end with `finish`. */
let started: string[];
let finish: (isStored?: boolean) => Promise<void>;

beforeEach(() => {
  jest.useFakeTimers();
  started = [];
  (freeSpace as jest.Mock).mockResolvedValue(GIGABYTE);
  fetchUnit.mockImplementation(unit => async () => {
    started.push(unit);
    await new Promise<void>(resolve => {
      finish = async (isStored = true) => {
        if (isStored) store.dispatch(offlineContentActions.addDownloadedUnit(unit));
        resolve();
        await jest.advanceTimersByTimeAsync(0);
      };
    });
  });
  store.dispatch(nativeLanguageUpdated('en'));
  store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
  store.dispatch(updateRemoteConfig({uniqueCourseLanguages: []}));
  store.dispatch(
    curriculumActions.setCurriculum({
      languageCode: 'en_th',
      curriculum: {
        version: 1,
        source: '',
        nativeLanguages: [],
        updatedAt: '',
        levels: [{id: 'a', labelKey: '', units: ['61', '1', '2']}],
      },
    }),
  );
  store.dispatch(offlineContentActions.setDownloadedUnits(['01']));
  store.dispatch(setUnits(buildStatusTable(store.getState())));
  store.dispatch(uiActions.setIsInternetReachable(true));
});

afterEach(async () => {
  store.dispatch(downloadAllUnits(false));
  await finish?.();
  await jest.advanceTimersByTimeAsync(10_000);
});

/** The service calls it each time that the download becomes possible. */
const turnOn = async () => {
  store.dispatch(downloadAllUnits(true));
  void store.dispatch(downloadMissingUnits());
  await jest.advanceTimersByTimeAsync(0);
};

test('units come one after the other, in the order of the path', async () => {
  await turnOn();
  expect(started).toEqual(['61']);
  await finish();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(started).toEqual(['61', '02']);
});

test('a connection that comes and goes starts no second download', async () => {
  await turnOn();
  await turnOn();
  expect(started).toEqual(['61']);
  store.dispatch(uiActions.setIsInternetReachable(false));
  await finish();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(started).toEqual(['61']);
  store.dispatch(uiActions.setIsInternetReachable(true));
  await turnOn();
  expect(started).toEqual(['61', '02']);
});

test('a unit that fails at once is tried again every two seconds, until the learner stops it', async () => {
  await turnOn();
  await finish(false);
  expect(started).toEqual(['61', '61']);
  await finish(false);
  await jest.advanceTimersByTimeAsync(1900);
  expect(started).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(100);
  expect(started).toHaveLength(3);
  await finish(false);
  store.dispatch(downloadAllUnits(false));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(started).toHaveLength(3);
});

test('a unit that a learner is waiting for is not fetched twice', async () => {
  store.dispatch(uiActions.downloadStart());
  await turnOn();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(started).toEqual([]);
  store.dispatch(offlineContentActions.addDownloadedUnit('61'));
  store.dispatch(uiActions.downloadComplete());
  await jest.advanceTimersByTimeAsync(2000);
  expect(started).toEqual(['02']);
});

test('a unit that a lesson brought to the device counts as downloaded', async () => {
  store.dispatch(offlineContentActions.addDownloadedUnit('61'));
  await turnOn();
  expect(started).toEqual(['02']);
  expect(store.getState().offlineMode.normalUnits).toMatchObject({
    '61': {status: 'completed'},
    '02': {status: 'downloading'},
  });
});

test('a full device ends it with a notice', async () => {
  (freeSpace as jest.Mock).mockResolvedValue(100 * 2 ** 20);
  await turnOn();
  expect(started).toEqual([]);
  expect(store.getState()).toMatchObject({
    offlineMode: {isDownloadAll: false},
    ui: {isShowInsufficientStorageModal: true},
  });
});
