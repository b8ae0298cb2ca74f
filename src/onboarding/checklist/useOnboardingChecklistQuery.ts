import {queryOptions, useQuery} from '@tanstack/react-query';
import {useEffect} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {useAppDispatch} from '@/store/hooks';
import type {AppDispatch} from '@/store/rootReducer';
import {onboardingChecklistActions} from '@/store/slices/onboardingChecklist';
import {fetchOnboardingChecklist} from './checklistSync';

const onboardingChecklistQueryOptions = (dispatch: AppDispatch, enabled: boolean) =>
  queryOptions({
    queryKey: ['onboardingChecklist'],
    queryFn: () => dispatch(fetchOnboardingChecklist()),
    staleTime: 0,
    enabled,
  });

/** Reads the tasks anew whenever a screen that shows them opens, and keeps them on the device. */
export function useOnboardingChecklistQuery({enabled = true}: {enabled?: boolean} = {}) {
  const dispatch = useAppDispatch();
  const isSdkReady = useIsSdkReady();
  const query = useQuery(onboardingChecklistQueryOptions(dispatch, enabled && isSdkReady));
  const {data} = query;
  useEffect(() => {
    if (data) dispatch(onboardingChecklistActions.setOnboardingChecklist(data));
  }, [data, dispatch]);
  return query;
}
