import {createMemoryStorageAdapter} from '@/platform/storage/storageAdapter';
import {VantuDatabaseSDK} from './client';
import type {SdkConfig} from './config';
import {createNetwork} from './testing';
import type {BadgeName} from './wire';
import {countChanges, writesArrived} from './writesOnTheWay';

const config: SdkConfig = {
  environment: 'test',
  customEndpoint: 'http://{{service-name}}.test',
  appVersion: '1.2.3',
  platform: 'android',
  getAuthToken: async () => 'token',
};
const createClient = ({
  isOnline = true,
  ...changes
}: Partial<SdkConfig> & {isOnline?: boolean} = {}) =>
  new VantuDatabaseSDK({
    ...config,
    offline: {
      enabled: true,
      networkDetector: createNetwork(isOnline).detector,
      storageAdapter: createMemoryStorageAdapter(),
    },
    ...changes,
  });

const reply = (body: unknown, status = 200) => new Response(JSON.stringify(body), {status});
const fetchMock = jest.fn<Promise<Response>, [string, RequestInit]>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  fetchMock.mockReset().mockImplementation(async () => reply({success: true, data: {a: 1}}));
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetchMock as unknown as typeof fetch);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('writes are posted as JSON, reads by GET have only a query', async () => {
  const client = createClient();
  await client.settings.updateVoiceSpeed(1.5);
  const headers = {
    Authorization: 'Bearer token',
    'X-Trace-ID': expect.stringMatching(/^trace-[a-z0-9]{1,14}$/),
    'x-app-version': '1.2.3',
    'x-platform': 'android',
  };
  expect(fetchMock).toHaveBeenLastCalledWith('http://settings-service.test/v1/updateVoiceSpeed', {
    method: 'POST',
    headers: {...headers, 'Content-Type': 'application/json'},
    body: '{"voiceSpeed":1.5}',
    signal: expect.any(AbortSignal),
  });

  expect(await client.progress.getUserLanguageProgress('th', 'v2')).toEqual({a: 1});
  expect(fetchMock).toHaveBeenLastCalledWith(
    'http://progress-service.test/v2/getUserLanguageProgress?targetLanguage=th',
    {method: 'GET', headers, signal: expect.any(AbortSignal)},
  );
  await client.progress.getWeakVocab('th', {nativeLanguage: 'en', limit: 100});
  expect(fetchMock.mock.lastCall?.[0]).toBe(
    'http://progress-service.test/v1/users/me/learning-signals/th/weak-vocab?nativeLanguage=en&limit=100',
  );
});

test.each<[Partial<SdkConfig>, string]>([
  [
    {customEndpoint: '', serviceEndpoints: {'settings-service': {endpoint: 'http://own'}}},
    'http://own',
  ],
  [{serviceEndpoints: {'settings-service': {}}}, 'http://settings-service.test'],
])('with %j the settings are at %s', async (changes, address) => {
  await createClient({...changes, appVersion: ''}).settings.updateVoiceSpeed(1, 'v3');
  const [url, request] = fetchMock.mock.lastCall ?? [];
  expect(url).toBe(`${address}/v3/updateVoiceSpeed`);
  expect(request?.headers).not.toHaveProperty('x-app-version');
});

test('there is one client until it is destroyed, and none with a wrong configuration', () => {
  const {initialize, destroyInstance} = VantuDatabaseSDK;
  const refused: [object, string][] = [
    [{environment: 'staging'}, 'Environment must be either "test" or "production"'],
    [{getAuthToken: 'token'}, 'getAuthToken must be a function that returns a Promise<string>'],
    [{customEndpoint: 'http://x'}, 'Custom endpoint must include {{service-name}} placeholder'],
  ];
  for (const [changes, message] of refused) {
    expect(() => initialize({...config, ...changes})).toThrow(message);
  }
  const client = initialize(config);
  expect(initialize({...config, environment: 'production'})).toBe(client);
  destroyInstance();
  expect(initialize(config)).not.toBe(client);
  destroyInstance();
});

test('without an offline mode a write that can not be sent fails', async () => {
  const client = createClient({offline: undefined});
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'));
  const written = expect(client.settings.updateVoiceSpeed(1)).rejects.toThrow('Network request');
  await jest.advanceTimersByTimeAsync(7000);
  await written;
  expect(client.offline.isEnabled).toBe(false);
  await expect(client.offline.sync()).rejects.toThrow('Offline mode is not enabled');
});

test('a reply that is neither a success nor an error is a failure of its own', async () => {
  const client = createClient();
  fetchMock.mockResolvedValueOnce(reply(null));
  await expect(client.profile.getUserData()).rejects.toMatchObject({
    code: 'EXTERNAL_API_ERROR',
    message: 'Invalid response',
  });
});

test.each([
  ['a browser', new TypeError('Failed to fetch')],
  ['a phone', new Error('fetch failed: Unable to resolve host')],
])('%s tries a request without an answer four times over seven seconds', async (_, error) => {
  fetchMock.mockRejectedValue(error);
  const failed = expect(createClient().profile.getUserData()).rejects.toMatchObject({
    message: 'Failed making fetch request after 4 attempts: Network request failed',
    cause: new TypeError('Network request failed'),
  });
  await jest.advanceTimersByTimeAsync(6999);
  expect(fetchMock).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(1);
  expect(fetchMock).toHaveBeenCalledTimes(4);
  await failed;
});

test.each<[string, (stream: ReadableStreamDefaultController, signal: AbortSignal) => void]>([
  ['stops', (stream, signal) => (signal.onabort = () => stream.error(signal.reason))],
  // Android ends it as if it were whole.
  ['breaks off', stream => stream.close()],
])('an answer that %s after its headers is asked for again', async (_, end) => {
  fetchMock.mockImplementationOnce(async (_url, {signal}) => {
    const start = (stream: ReadableStreamDefaultController) => {
      stream.enqueue(new TextEncoder().encode('{"success":tr'));
      end(stream, signal as AbortSignal);
    };
    return new Response(new ReadableStream({start}));
  });
  const read = createClient().profile.getUserData();
  await jest.advanceTimersByTimeAsync(16_000);
  expect(fetchMock).toHaveBeenCalledTimes(2);
  expect(await read).toEqual({a: 1});
});

test('a blank token sends nothing', async () => {
  const client = createClient({getAuthToken: async () => '  '});
  const failed = expect(client.profile.getUserData()).rejects.toThrow(
    'Failed getting auth token after 4 attempts: Invalid token received',
  );
  await jest.advanceTimersByTimeAsync(7000);
  await failed;
  expect(fetchMock).not.toHaveBeenCalled();
});

test('offline writes are queued, reads and direct calls go out all the same', async () => {
  const client = createClient({isOnline: false});
  await client.favorites.addToFavoriteWords('en', 'th', 'a0101000');
  expect(await client.progress.clearWeakVocab('th', ['a'])).toBe(false);
  expect(
    await client.streak.recordStreakActivity({
      dateKey: '2026-01-05',
      finishedAtUtc: 1,
      timezone: 'Asia/Bangkok',
      enableMilestones: true,
      language: 'th',
      milestonesVersion: 2,
    }),
  ).toBeNull();
  expect(
    client.offline.getStatus().operations.map(({service, method}) => [service, method]),
  ).toEqual([
    ['favorites-service', 'addToFavoriteWords'],
    ['progress-service', 'users/me/learning-signals/th/weak-vocab/clear'],
    ['streak-service', 'recordStreakActivity'],
  ]);
  expect(fetchMock).not.toHaveBeenCalled();

  fetchMock.mockResolvedValueOnce(reply({message: 'no'}, 403));
  await expect(client.profile.updateUserIntent({dailyGoal: 5})).rejects.toThrow('no');
  expect(client.offline.queueLength).toBe(3);
});

test('readings wait for what was earned, and leave a setting as it is on the device', async () => {
  const {progress, settings} = createClient();
  const changes = countChanges();
  const setting = settings.updateVoiceSpeed(1);
  expect(writesArrived()).toBeUndefined();
  const lesson = progress.updateUserLessonCrowns('th', 1, 1, 3);
  expect(countChanges()).toBe(changes + 1);
  await writesArrived();
  expect(fetchMock.mock.calls.flat()).toContain(
    'http://progress-service.test/v1/updateUserLessonCrowns',
  );
  await Promise.all([setting, lesson]);
  expect(writesArrived()).toBeUndefined();
});

test('a write without an answer waits, a refused one fails', async () => {
  const {offline, settings} = createClient();
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'));
  const written = settings.updateIsReminderOn(true);
  await jest.advanceTimersByTimeAsync(7000);
  await written;
  expect(fetchMock).toHaveBeenCalledTimes(4);
  expect(offline.queueLength).toBe(1);
  fetchMock.mockResolvedValue(reply({success: true}));
  void offline.sync();
  await jest.advanceTimersByTimeAsync(1000);

  fetchMock.mockResolvedValue(reply({message: 'bad'}, 400));
  await expect(settings.updateIsReminderOn(true)).rejects.toMatchObject({
    code: 'VALIDATION_ERROR',
  });
});

test.each([
  [[], 'At least one achievement must be provided'],
  [['365Days', 'Streak'], 'Invalid achievement name provided'],
  [['365Days', '2YearAnniversary', 'Comet'], undefined],
])('achievements %j: %s', async (names, message) => {
  const {streak} = createClient();
  const achievements = names.map(name => ({name: name as BadgeName, earned: true}));
  const written = streak.updateAchievements(achievements);
  if (message) await expect(written).rejects.toThrow(message);
  else await written;
  expect(fetchMock).toHaveBeenCalledTimes(message ? 0 : 1);
});
