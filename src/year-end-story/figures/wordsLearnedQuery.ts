/*
 * Fetches the words of a list of units and caches them by language and list. The result does not
 * go stale with time and a failure is not retried, so another attempt has to come from the
 * caller's refetch.
 */
import {queryOptions, useQuery} from '@tanstack/react-query';
import type {WordsByUnit} from './wordsLearned';

type WordsRequest = {enabled: boolean; targetLanguage: string; unitIds: readonly string[]};

/**
 * The order of unitIds is part of the key: the same units in another order are a separate entry.
 */
export const wordsLearnedQueryOptions = ({enabled, targetLanguage, unitIds}: WordsRequest) =>
  queryOptions({
    queryKey: ['vantuWrapped', 'wordsLearned', targetLanguage, unitIds],
    // The module is loaded with the first fetch, and if that load fails the query fails too.
    queryFn: async (): Promise<WordsByUnit> => {
      const {fetchWordsByUnit} = await import('./fetchWordsByUnit');
      return fetchWordsByUnit(targetLanguage, unitIds);
    },
    enabled: enabled && targetLanguage !== '' && unitIds.length > 0,
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    // After one more lesson the count of before stays until the new one is known.
    placeholderData: (words, query) => (query?.queryKey[2] === targetLanguage ? words : undefined),
  });

export function useWordsLearnedQuery(request: WordsRequest) {
  const {data, error, isFetching, isPlaceholderData, refetch} = useQuery(
    wordsLearnedQueryOptions(request),
  );
  return {data, error, isFetching, isPlaceholderData, refetch};
}
