import {QueryClient} from '@tanstack/react-query';
import {areAzureCredentialsUsable, areAzureKeysReady, msUntilAzureTokenRefresh} from './azureKeys';
import {
  AZURE_KEYS_QUERY_KEY,
  azureKeysQueryOptions,
  ensureAzureKeysReady,
  fetchAzureKeysFromBackend,
} from './azureKeysQuery';
import {createAzureSpeechConfig} from './azureSpeechConfig';

const mockBackend = {answers: [] as unknown[], calls: 0, isOnline: true};

jest.mock('@/backend/firebase/callables', () => ({
  getHttpsCallableFunctionName: () => async () => {
    mockBackend.calls += 1;
    const answer = mockBackend.answers.shift();
    if (answer instanceof Error) throw answer;
    return {data: answer};
  },
}));
jest.mock('@/backend/connectivity', () => ({
  networkDetector: {isOnline: () => mockBackend.isOnline},
}));

const KEY = {apiKey: 'key', region: 'north'};
const NOW = Date.now();
const token = (seconds?: number) => ({
  apiKey: null,
  region: 'north',
  authorizationToken: 'token',
  authorizationTokenExpiresAtUnixMs: seconds && NOW + seconds * 1000,
});

beforeEach(() => {
  jest.useFakeTimers({now: NOW});
  Object.assign(mockBackend, {answers: [], calls: 0, isOnline: true});
});

test.each([
  ['a key', KEY, true, true, 'key', null],
  ['a blank region', {...KEY, region: ' '}, false, false, undefined, null],
  ['a token for 61 s', token(61), true, true, 'token', 1000],
  ['a token for 59 s', token(59), true, false, undefined, 0],
  ['an old token with a key', {...token(59), apiKey: 'key'}, true, true, 'key', 0],
  ['a new token with a key', {...token(600), apiKey: 'key'}, true, true, 'token', 540_000],
  ['a token without end', token(), true, true, 'token', null],
  ['nothing', undefined, false, false, undefined, null],
])('%s', (_, keys, isReady, isUsable, credential, refreshIn) => {
  expect(areAzureKeysReady(keys)).toBe(isReady);
  expect(areAzureCredentialsUsable(keys)).toBe(isUsable);
  expect(msUntilAzureTokenRefresh(keys)).toBe(refreshIn);
  const config = createAzureSpeechConfig(keys);
  expect(config?.subscriptionKey || config?.authorizationToken).toBe(credential);
});

const failure = (code: string) => Object.assign(new Error(code), {code});

test.each([
  [['unavailable', 'deadline-exceeded', 'unavailable', 'unavailable'], true, 5, 15_000],
  [['permission-denied'], true, 1, 0],
  [['unavailable'], false, 1, 0],
])('after %j (online: %s) the keys are asked for %d times', async (codes, isOnline, calls, ms) => {
  Object.assign(mockBackend, {isOnline, answers: [...codes.map(failure), KEY]});
  const started = Date.now();
  const fetched = new QueryClient().fetchQuery(azureKeysQueryOptions(true)).catch(() => null);
  await jest.runAllTimersAsync();
  expect(await fetched).toEqual(calls > 1 ? KEY : null);
  expect(mockBackend.calls).toBe(calls);
  expect(Date.now() - started).toBe(ms);
});

test('keys without a credential are an error', async () => {
  mockBackend.answers = [{apiKey: null, region: 'north'}];
  await expect(fetchAzureKeysFromBackend()).rejects.toThrow('unusable keys');
});

test('before the microphone opens, keys at hand are taken, and others fetched once', async () => {
  const queryClient = new QueryClient();
  const dispatch = jest.fn();
  const refetch = jest.fn(async () => {
    queryClient.setQueryData(AZURE_KEYS_QUERY_KEY, token(600));
  });
  const ensure = (persistedKeys: typeof KEY) =>
    ensureAzureKeysReady({queryClient, refetch, dispatch, persistedKeys});

  expect(await ensure(KEY)).toEqual(KEY);
  expect(refetch).not.toHaveBeenCalled();
  queryClient.setQueryData(AZURE_KEYS_QUERY_KEY, token(30));
  expect(await ensure({apiKey: '', region: ''})).toMatchObject({authorizationToken: 'token'});
  expect(refetch).toHaveBeenCalledTimes(1);
  expect(dispatch).toHaveBeenCalledTimes(1);
  queryClient.clear();
  refetch.mockRejectedValue(new Error('offline'));
  expect(await ensure({apiKey: '', region: ''})).toBeNull();
  refetch.mockReturnValue(new Promise(() => {}));
  const waited = ensure({apiKey: '', region: ''});
  await jest.advanceTimersByTimeAsync(3000);
  expect(await waited).toBeNull();
});

test('a new token is usable on a device whose clock is fast', async () => {
  mockBackend.answers = [token(-300)];
  expect(areAzureCredentialsUsable(await fetchAzureKeysFromBackend())).toBe(true);
});

test('a token that has expired is not used on a device whose clock is slow', async () => {
  mockBackend.answers = [token(900)];
  const keys = await fetchAzureKeysFromBackend();
  jest.advanceTimersByTime(600_000);
  expect(areAzureCredentialsUsable(keys)).toBe(false);
});
