import {type QueryClient, queryOptions} from '@tanstack/react-query';
import {networkDetector} from '@/backend/connectivity';
import {isExpectedTransientError} from '@/backend/errors/transientErrors';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import {isVantuDatabaseError} from '@/backend/sdk/errors';
import {ErrorCodes} from '@/backend/sdk/wire';
import {inTime} from '@/lib/inTime';
import type {AppDispatch} from '@/store/rootReducer';
import {type AzureKeys, fetchAzureServiceKeysSuccess} from '@/store/slices/storage';
import {
  AUTHORIZATION_TOKEN_SKEW_MS,
  areAzureCredentialsUsable,
  areAzureKeysReady,
  azureKeysEqual,
  msUntilAzureTokenRefresh,
} from './azureKeys';

export const AZURE_KEYS_QUERY_KEY = ['azureKeys'] as const;
const AZURE_KEYS_SUBSCRIPTION_STALE_MS = 30 * 60_000;
const AZURE_KEYS_MAX_RETRIES = 4;
const AZURE_KEYS_RETRY_DELAY_CAP_MS = 10_000;
const LONGEST_CALL_MS = 10_000;
/** A new token lives no longer, though on a device whose clock is slow it seems to. */
const LONGEST_TOKEN_LIFE_MS = 10 * 60_000;
/** How long a new token is used on a device whose clock is so fast that it seems to have expired. */
const TOKEN_LIFE_BY_FAST_CLOCK_MS = 5 * 60_000;
/** How long a learner waits for keys. The fetch with all its tries may go on for a minute. */
export const LONGEST_KEYS_WAIT_MS = 3000;

const RETRYABLE_CODES: ReadonlySet<string> = new Set([
  ErrorCodes.NETWORK_ERROR,
  ErrorCodes.TIMEOUT_ERROR,
  ErrorCodes.SERVICE_UNAVAILABLE,
  ErrorCodes.INTERNAL_SERVER_ERROR,
  ErrorCodes.RATE_LIMIT_EXCEEDED,
]);

export async function fetchAzureKeysFromBackend(): Promise<AzureKeys> {
  const fetchKeys = getHttpsCallableFunctionName<object, AzureKeys>('fetchAzureKeys', {
    timeout: LONGEST_CALL_MS,
  });
  const {data} = await fetchKeys({});
  if (!areAzureKeysReady(data)) {
    throw new Error('fetchAzureKeys returned unusable keys (missing region or credential)');
  }
  const left = msUntilAzureTokenRefresh(data);
  if (left === null) return data;
  const life = left
    ? Math.min(left + AUTHORIZATION_TOKEN_SKEW_MS, LONGEST_TOKEN_LIFE_MS)
    : TOKEN_LIFE_BY_FAST_CLOCK_MS;
  return {...data, authorizationTokenExpiresAtUnixMs: Date.now() + life};
}

export function isRetryableAzureKeysError(error: unknown): boolean {
  const inner = (error as {cause?: unknown} | null)?.cause ?? error;
  return isVantuDatabaseError(inner)
    ? RETRYABLE_CODES.has(inner.code)
    : isExpectedTransientError(error);
}

export const azureKeysRetry = (earlierFailures: number, error: unknown): boolean =>
  earlierFailures < AZURE_KEYS_MAX_RETRIES &&
  networkDetector.isOnline() &&
  isRetryableAzureKeysError(error);

export const azureKeysRetryDelay = (retry: number): number =>
  Math.min(1000 * 2 ** retry, AZURE_KEYS_RETRY_DELAY_CAP_MS);

export const azureKeysQueryOptions = (enabled: boolean) =>
  queryOptions({
    queryKey: AZURE_KEYS_QUERY_KEY,
    queryFn: fetchAzureKeysFromBackend,
    enabled,
    retry: azureKeysRetry,
    retryDelay: azureKeysRetryDelay,
    staleTime: AZURE_KEYS_SUBSCRIPTION_STALE_MS,
    // Offline the failure has to come at once: a paused fetch would keep the learner waiting who
    // has tapped the microphone.
    networkMode: 'always',
    refetchOnReconnect: true,
  });

export const readAzureKeysCache = (queryClient: QueryClient): AzureKeys | undefined =>
  queryClient.getQueryData<AzureKeys>(AZURE_KEYS_QUERY_KEY);

/** The store keeps the last good keys for the next run of the app. */
export function syncAzureKeysToStore(
  dispatch: AppDispatch,
  fetched: AzureKeys,
  stored: AzureKeys,
): void {
  if (azureKeysEqual(fetched, stored)) return;
  if (areAzureKeysReady(fetched) || !areAzureKeysReady(stored)) {
    dispatch(fetchAzureServiceKeysSuccess(fetched));
  }
}

/** Usable keys, fetched only when none are at hand; null when there are none to be had soon. */
export async function ensureAzureKeysReady({
  queryClient,
  refetch,
  dispatch,
  persistedKeys,
}: {
  queryClient: QueryClient;
  refetch: () => Promise<unknown>;
  dispatch: AppDispatch;
  persistedKeys: AzureKeys;
}): Promise<AzureKeys | null> {
  const readUsable = () => {
    const cached = readAzureKeysCache(queryClient);
    if (!areAzureCredentialsUsable(cached)) return null;
    syncAzureKeysToStore(dispatch, cached, persistedKeys);
    return cached;
  };
  const cached = readUsable();
  if (cached) return cached;
  if (areAzureCredentialsUsable(persistedKeys)) {
    queryClient.setQueryData(AZURE_KEYS_QUERY_KEY, persistedKeys);
    return persistedKeys;
  }
  await inTime(
    refetch().catch(() => {}),
    LONGEST_KEYS_WAIT_MS,
  );
  return readUsable();
}
