import {useQuery} from '@tanstack/react-query';
import {useEffect} from 'react';
import {fetchScriptContentIfChanged} from '@/content/script/fetchScriptContent';
import {selectIsScriptContentEnabled} from '@/content/script/scriptSwitch';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {scriptContentActions, scriptContentSelectors} from '@/store/slices/scriptContent';

/** True once the alphabet of the language is on the device; keeps it up to date. */
export function useIsScriptTabVisible(): boolean {
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(selectIsScriptContentEnabled);
  const language = useAppSelector(selectTargetLanguage);
  const storedHash = useAppSelector(
    state => scriptContentSelectors.selectScript(state, language)?.hash,
  );
  const {data: newer} = useQuery({
    queryKey: ['alphabetLearning', 'script', language, storedHash ?? null],
    queryFn: () => fetchScriptContentIfChanged(language, storedHash),
    enabled: isEnabled && !!language,
    retry: false,
    staleTime: Infinity,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  });
  useEffect(() => {
    if (newer) dispatch(scriptContentActions.setScript({language, ...newer}));
  }, [dispatch, language, newer]);
  return isEnabled && storedHash !== undefined;
}
