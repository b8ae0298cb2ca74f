import {useQuery} from '@tanstack/react-query';
import {useEffect} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {useAppDispatch} from '@/store/hooks';
import {onboardingChecklistActions} from '@/store/slices/onboardingChecklist';
import {fetchOnboardingChecklist} from './checklistSync';

/** Reads the tasks anew whenever a screen that shows them opens, and keeps them on the device. */
export function useOnboardingChecklistQuery(isEnabled: boolean) {
  const dispatch = useAppDispatch();
  const isSdkReady = useIsSdkReady();
  const {data} = useQuery({
    queryKey: ['onboardingChecklist'],
    queryFn: () => dispatch(fetchOnboardingChecklist()),
    staleTime: 0,
    enabled: isEnabled && isSdkReady,
  });
  useEffect(() => {
    if (data) dispatch(onboardingChecklistActions.setOnboardingChecklist(data));
  }, [data, dispatch]);
  return data;
}
