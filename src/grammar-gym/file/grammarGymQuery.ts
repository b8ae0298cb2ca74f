import {queryOptions, useQuery} from '@tanstack/react-query';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import type {GrammarGym} from './grammarGymFile';
import {selectIsGrammarGymEnabled} from './grammarGymSwitch';

/** The path, the review and the gym itself share one answer for each language. */
export const grammarGymQueryOptions = ({
  isSdkReady,
  targetLanguage,
}: {
  isSdkReady: boolean;
  targetLanguage: string;
}) =>
  queryOptions({
    queryKey: ['grammarGym', 'gyms', targetLanguage],
    // The path asks at every start, and the check of the file needn't be there before its answer.
    queryFn: async () => (await import('./fetchGrammarGym')).fetchGrammarGym(targetLanguage),
    enabled: Boolean(isSdkReady && targetLanguage),
  });

/** The gyms of the learner's language. */
export function useGrammarGymQuery() {
  const isSdkReady = useIsSdkReady();
  const targetLanguage = useAppSelector(selectTargetLanguage) || '';
  return useQuery(grammarGymQueryOptions({isSdkReady, targetLanguage}));
}

/** The places on the path whose units have a gym. */
export const getGrammarGymUnits = (gyms: readonly Pick<GrammarGym, 'unit'>[]): Set<number> =>
  new Set(gyms.map(({unit}) => unit));

const NO_GYMS: readonly GrammarGym[] = [];

/** For those who offer the gym: none while it is switched off, and then nobody asks for them either. */
export function useOfferedGrammarGyms(): readonly GrammarGym[] {
  const isEnabled = useAppSelector(selectIsGrammarGymEnabled);
  const isSdkReady = useIsSdkReady() && isEnabled;
  const targetLanguage = useAppSelector(selectTargetLanguage) || '';
  const {data = NO_GYMS} = useQuery(grammarGymQueryOptions({isSdkReady, targetLanguage}));
  return isEnabled ? data : NO_GYMS;
}
