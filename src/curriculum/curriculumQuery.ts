import {queryOptions, useQuery} from '@tanstack/react-query';
import {useEffect} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {isDeepEqual} from '@/lib/isDeepEqual';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {buildCurriculumKey, type Curriculum, curriculumActions} from '@/store/slices/curriculum';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {FALLBACK_SOURCE, getDefaultCurriculum} from './defaultCurriculum';
import {fetchCurriculum} from './fetchCurriculum';

type LanguagePair = {nativeLanguage: string; targetLanguage: string};

const ASK_AGAIN_MS = 30_000;

export const curriculumQueryOptions = ({
  isSdkReady,
  isAppInChina,
  isOffline,
  nativeLanguage,
  targetLanguage,
}: LanguagePair & {isSdkReady: boolean; isAppInChina: boolean; isOffline: boolean}) =>
  queryOptions({
    queryKey: ['courseProgression', 'curriculum', nativeLanguage, targetLanguage],
    // Nobody has a client in China, so the built-in curriculum is the one there. It also serves without
    // internet: requests every half a minute would only drain the phone.
    queryFn: () =>
      isSdkReady && !isOffline
        ? fetchCurriculum({nativeLanguage, targetLanguage})
        : getDefaultCurriculum(),
    enabled: Boolean((isSdkReady || isAppInChina) && nativeLanguage && targetLanguage),
    // Offline the built-in curriculum has to come at once; the real one follows with the connection.
    networkMode: 'always',
    refetchOnReconnect: true,
    // The built-in curriculum may name units that this course lacks. But phones don't tell this library
    // that the internet is back, and a short outage ends without a reconnection.
    refetchInterval: ({state}) =>
      isSdkReady && state.data?.source === FALLBACK_SOURCE && ASK_AGAIN_MS,
  });

/** The built-in curriculum only serves until there is a real one. */
const storeCurriculum =
  (languageCode: string, curriculum: Curriculum): AppThunk =>
  (dispatch, getState) => {
    const stored = getState().curriculum.curriculums[languageCode];
    if (stored && curriculum.source === FALLBACK_SOURCE) return;
    // The same answer as in the last run must not rebuild the path.
    if (isDeepEqual(stored, curriculum)) return;
    dispatch(curriculumActions.setCurriculum({languageCode, curriculum}));
  };

/** Keeps the stored curriculum of the language pair up to date. */
export function useCurriculumQuery({nativeLanguage, targetLanguage}: LanguagePair): {
  data: Curriculum | undefined;
  isPending: boolean;
} {
  const dispatch = useAppDispatch();
  const isSdkReady = useIsSdkReady();
  const isAppInChina = useAppSelector(getIsAppInChina);
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  const {data, isPending} = useQuery(
    curriculumQueryOptions({isSdkReady, isAppInChina, isOffline, nativeLanguage, targetLanguage}),
  );
  useEffect(() => {
    if (data && nativeLanguage && targetLanguage) {
      dispatch(storeCurriculum(buildCurriculumKey(nativeLanguage, targetLanguage), data));
    }
  }, [dispatch, data, nativeLanguage, targetLanguage]);
  return {data, isPending};
}
