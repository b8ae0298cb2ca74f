import {padToTwoDigits} from '@/lib/unitIds';
import {freeSpace} from '@/platform/storage/files';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {nativeLanguageUpdated} from '@/store/learnerActions';
import {selectIsCourseDownloading} from '@/store/selectors/downloads';
import {
  shapeDownloadedChatbots,
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from '@/store/slices/chatbot';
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
  store.dispatch(updateRemoteConfig({...REMOTE_CONFIG_DEFAULTS, uniqueCourseLanguages: []}));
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
  for (let dialogue = 1; dialogue <= 20; dialogue++) {
    const record = {dialogueNumber: padToTwoDigits(dialogue), content: [{}], hash: 'a'};
    store.dispatch(updateChatbotMapping(record));
    store.dispatch(updateChatbotTargetContent(record));
    store.dispatch(updateChatbotNativeContent(record));
    store.dispatch(updateChatbotSounds(record));
  }
  store.dispatch(shapeDownloadedChatbots());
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

test('a unit that fails goes behind the others and is tried again with growing pauses', async () => {
  await turnOn();
  await finish(false);
  await jest.advanceTimersByTimeAsync(2000);
  expect(started).toEqual(['61', '02']);
  expect(store.getState().offlineMode.normalUnits['61']?.status).toBe('failed');
  await finish();
  // Only this unit is left, so nothing keeps learners from trying for themselves.
  expect(selectIsCourseDownloading(store.getState())).toBe(false);

  const triesWithin = async (seconds: number) => {
    const before = started.length;
    for (let second = 0; second < seconds; second++) {
      await jest.advanceTimersByTimeAsync(1000);
      await finish(false);
    }
    return started.length - before;
  };
  expect(await triesWithin(60)).toBe(3);
  expect(await triesWithin(600)).toBe(4);
  await jest.advanceTimersByTimeAsync(300_000);
  await finish();
  expect(store.getState().offlineContent.downloadedUnits).toContain('61');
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
