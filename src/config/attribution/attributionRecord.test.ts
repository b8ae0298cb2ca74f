/** @jest-environment ./jest.browser.js */
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getDatabaseService} from '@/backend/firebase/facade';
import {updateAppsFlyerData} from '@/store/slices/localSettings';
import {store} from '@/store/store';
import {syncAppsFlyerDataToDatabase} from './attributionRecord';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));
jest.mock('@/backend/firebase/eventSink', () => ({sendToSink: jest.fn(async () => {})}));
jest.mock('@/backend/firebase/facade', () => ({
  getDatabaseService: {database: {doc: (path: string) => path, setDoc: jest.fn()}},
}));

const setDoc = jest.mocked(getDatabaseService.database.setDoc);
const record = {appsFlyerID: 'device', installData: {}, timestamp: '2026-05-01T00:00:00.000Z'};

async function sync() {
  jest.useFakeTimers();
  const done = syncAppsFlyerDataToDatabase('ann');
  await jest.runAllTimersAsync();
  await done;
  jest.useRealTimers();
}

beforeEach(() => {
  jest.resetAllMocks();
  store.dispatch(updateAppsFlyerData(record));
});

it("merges the record into the learner's document", async () => {
  await sync();
  const appsFlyer = {
    ...record,
    platform: 'android',
    permission_status: 'unknown',
    advertising_id: '',
  };
  expect(setDoc.mock.calls).toEqual([['analytics/ann', {appsFlyer}, {merge: true}]]);
});

it.each([
  // A bad connection is tried three times and is no error; a refusal is reported at once.
  ['unavailable', 3, 0],
  ['permission-denied', 1, 1],
])('after the failure "%s" tries %i times and reports %i', async (code, tries, reports) => {
  setDoc.mockRejectedValue(Object.assign(new Error('No'), {code}));
  jest.spyOn(console, 'warn').mockImplementation();
  await sync();
  expect(setDoc).toHaveBeenCalledTimes(tries);
  expect(BugTracker.notify).toHaveBeenCalledTimes(reports);
  expect(leaveBreadcrumb).toHaveBeenCalledTimes(1 - reports);
});
