import {useQuery, useQueryClient} from '@tanstack/react-query';
import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {fetchAzureServiceKeysFailed, selectAzureService} from '@/store/slices/storage';
import {areAzureCredentialsUsable, msUntilAzureTokenRefresh} from './azureKeys';
import {AZURE_KEYS_QUERY_KEY, azureKeysQueryOptions, syncAzureKeysToStore} from './azureKeysQuery';

const AZURE_TOKEN_REFRESH_MIN_BACKOFF_MS = 30_000;

type Options = {enabled?: boolean};

/** Keeps the keys of the speech service fresh for as long as a component holds it. */
export function useAzureKeysQueryWithClient({enabled = true}: Options = {}) {
  const queryClient = useQueryClient();
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectAzureService);
  const {data, error, failureCount, isError, isFetching, refetch} = useQuery(
    azureKeysQueryOptions(enabled),
  );
  const isReady = areAzureCredentialsUsable(data) || areAzureCredentialsUsable(stored);

  useEffect(() => {
    if (!areAzureCredentialsUsable(data) && areAzureCredentialsUsable(stored)) {
      queryClient.setQueryData(AZURE_KEYS_QUERY_KEY, stored);
    } else if (data) {
      syncAzureKeysToStore(dispatch, data, stored);
    }
  }, [data, stored, queryClient, dispatch]);

  useEffect(() => {
    const wait = msUntilAzureTokenRefresh(data);
    if (!enabled || wait === null) return;
    const timer = setTimeout(
      // Another component may fetch already.
      () => void refetch({cancelRefetch: false}),
      Math.max(wait, AZURE_TOKEN_REFRESH_MIN_BACKOFF_MS),
    );
    return () => clearTimeout(timer);
  }, [enabled, data, refetch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each error is reported once
  useEffect(() => {
    if (!isError) return;
    BugTracker.notify(error);
    if (!isReady) dispatch(fetchAzureServiceKeysFailed({apiKey: null, region: null}));
  }, [isError, error]);

  return {
    data,
    error,
    isError,
    isReady,
    isPending: isFetching && !isReady && !isError,
    /** The first try has failed; others may follow. */
    hasFailedOnce: failureCount > 0,
    refetch: () => refetch({cancelRefetch: false}),
    queryClient,
  };
}

export function useAzureKeysQuery(options?: Options) {
  const {queryClient: _, ...query} = useAzureKeysQueryWithClient(options);
  return query;
}
