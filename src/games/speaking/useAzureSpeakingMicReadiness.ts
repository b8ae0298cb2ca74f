import {useEffect, useState} from 'react';
import {areAzureCredentialsUsable} from '@/speaking/credentials/azureKeys';
import {
  ensureAzureKeysReady,
  LONGEST_KEYS_WAIT_MS,
  readAzureKeysCache,
} from '@/speaking/credentials/azureKeysQuery';
import {useAzureKeysQueryWithClient} from '@/speaking/credentials/useAzureKeysQuery';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {type AzureKeys, selectAzureService} from '@/store/slices/storage';
import {useText} from '@/ui/texts/useLabels';

/** Whether the speech service would let the learner in now. */
export function useAzureSpeakingMicReadiness(isSpeaking: boolean, isFirstStep: boolean) {
  const text = useText();
  const {dispatch, getState} = useAppStore();
  const {uid, isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const {queryClient, refetch, isPending, hasFailedOnce, isError, isReady} =
    useAzureKeysQueryWithClient({enabled: !!isUserLoggedIn && !!uid});

  // Only before the lesson, and once: without keys the learner can still hear the text, or skip it.
  const [isAzurePending, setIsAzurePending] = useState(isFirstStep && isPending);
  if (isAzurePending && (!isPending || hasFailedOnce)) setIsAzurePending(false);
  useEffect(() => {
    if (!isAzurePending) return;
    const timer = setTimeout(() => setIsAzurePending(false), LONGEST_KEYS_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isAzurePending]);

  const [isTapWaiting, setIsTapWaiting] = useState(false);
  const isMicLoading = isTapWaiting && !isSpeaking;

  /** Never fetches. */
  const getUsableAzureKeys = (): AzureKeys | undefined =>
    [readAzureKeysCache(queryClient), selectAzureService(getState())].find(
      areAzureCredentialsUsable,
    );

  return {
    isAzurePending,
    isAzureError: isError,
    isAzureReady: isReady,
    isMicLoading,
    micLoadingText:
      isError && !isReady
        ? text('txt_desc_speaking_error_general')
        : isMicLoading
          ? text('txt_loading')
          : undefined,
    async ensureKeysBeforeMic(): Promise<boolean> {
      setIsTapWaiting(!getUsableAzureKeys());
      const keys = await ensureAzureKeysReady({
        queryClient,
        refetch,
        dispatch,
        persistedKeys: selectAzureService(getState()),
      });
      setIsTapWaiting(false);
      return !!keys;
    },
    getUsableAzureKeys,
    refetchAzureKeys: refetch,
    azureQueryClient: queryClient,
  };
}
