import {isInternetConnected} from '../connectivity';
import {getDatabaseService} from '../firebase/facade';
import {VantuDatabaseError} from '../sdk/errors';
import {leaveBreadcrumb} from './breadcrumbs';
import {BugTracker} from './bugTracker';
import {errorReporter, type ReportEvent} from './errorReporter';
import {configureErrorReporting} from './reportMetadata';
import {markTransientNetworkError} from './transientErrors';

jest.mock('../connectivity', () => ({isInternetConnected: jest.fn()}));
jest.mock('../firebase/facade', () => ({
  getDatabaseService: {
    auth: {get: () => ({currentUser: {uid: 'firebase-ann', isAnonymous: false}})},
    crashlytics: {recordError: jest.fn()},
  },
}));

const reported: {error: Error; severity: string; tabs: Record<string, object>}[] = [];
const tabs: Record<string, object> = {};
const setUser = jest.spyOn(errorReporter, 'setUser').mockImplementation();

beforeEach(() => {
  reported.length = 0;
  (isInternetConnected as jest.Mock).mockResolvedValue(true);
  jest.spyOn(errorReporter, 'addMetadata').mockImplementation((tab, metadata) => {
    tabs[tab] = metadata;
  });
  jest.spyOn(errorReporter, 'clearMetadata').mockImplementation(tab => {
    delete tabs[tab];
  });
  jest.spyOn(errorReporter, 'notify').mockImplementation((error, onError) => {
    const event: ReportEvent = {severity: 'warning'};
    onError?.(event);
    reported.push({error, severity: event.severity, tabs: {...tabs}});
  });
});

const cyclic: Record<string, unknown> = {};
cyclic.self = cyclic;

test.each([
  ['abc', 'abc'],
  [{code: 1}, '{"code":1}'],
  [null, 'null'],
  [undefined, 'undefined'],
  [cyclic, '[object Object]'],
  [Object.assign(Object.create(null), {toJSON: () => cyclic}), 'Unserializable error'],
])('a thrown value becomes an error (%#)', async (value, message) => {
  await BugTracker.notify(value);
  expect(reported.map(({error}) => error.message)).toEqual([message]);
});

const database = (code: string) => new VantuDatabaseError(code, code);
test.each([
  [database('NETWORK_ERROR'), 'info'],
  [new Error('outer', {cause: database('TIMEOUT_ERROR')}), 'info'],
  [database('VALIDATION_ERROR'), 'warning'],
  [{code: 'auth/too-many-requests'}, 'info'],
  [{code: 'deadline-exceeded'}, 'info'],
  [{code: 'permission-denied'}, 'warning'],
  [new TypeError('Network request failed'), 'info'],
  [new Error('Network request failed'), 'warning'],
  [new Error('outer', {cause: markTransientNetworkError(new Error('x'))}), 'info'],
])('%s is reported with severity "%s"', async (error, severity) => {
  await BugTracker.notify(error);
  expect(reported[0]?.severity).toBe(severity);
});

test('offline nothing is reported', async () => {
  const {recordError} = getDatabaseService.crashlytics as unknown as {recordError: jest.Mock};
  recordError.mockClear();
  (isInternetConnected as jest.Mock).mockResolvedValue(false);
  await BugTracker.notify('abc');
  expect(reported).toEqual([]);
  expect(recordError).not.toHaveBeenCalled();
});

test('a report shows the learner and the open lesson, and leaves only the learner behind', async () => {
  const currentUser = {uid: 'ann', email: 'ann@example.org', displayName: 'Ann'};
  const contentData = {
    localeWords: {'05': {content: '{"5,1":{"a":1},"5,2":{"b":2}}'}, '06': {content: {}}},
    characters: {'05': {content: {c: 3}}},
  };
  let ui = {currentUnit: '04', currentLesson: '01'};
  configureErrorReporting({readState: () => ({auth: {currentUser}, contentData, ui})});
  await BugTracker.notify('abc');
  expect(setUser).toHaveBeenLastCalledWith('ann', 'ann@example.org', 'Ann');
  expect(reported[0]?.tabs).toMatchObject({
    app: {userId: 'ann', firebaseSDKUserID: 'firebase-ann', isAnonymous: 'false', userName: ''},
    store: {currentUnit: '05', currentLesson: '01', contentData: {localeWords: {a: 1}}},
  });
  expect(tabs).toEqual({});

  ui = {currentUnit: '04', currentLesson: '00'};
  await BugTracker.notify('abc');
  expect(reported[1]?.tabs.store).toMatchObject({
    contentData: {localeWords: contentData.localeWords['05'], characters: {content: {c: 3}}},
  });
  expect(reported[1]?.tabs.store).not.toHaveProperty('currentLesson');
});

test('a breadcrumb is flat and says where it comes from', () => {
  const leave = jest.spyOn(errorReporter, 'leaveBreadcrumb').mockImplementation();
  leaveBreadcrumb('hello', {source: 'Test', ids: [1, 2], nothing: null, type: 'mine'});
  expect(leave).toHaveBeenCalledWith('hello', {
    source: 'Test',
    ids: '[1,2]',
    platform: 'android',
    type: 'navigation',
  });
});

test('an error is reported although crash reports are not set up', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  (getDatabaseService.crashlytics.recordError as jest.Mock).mockImplementationOnce(() => {
    throw new Error('No Firebase App');
  });
  await BugTracker.notify(new Error('lost lesson'));
  expect(reported.map(({error}) => error.message)).toEqual(['lost lesson']);
});
