import {areAzureCredentialsUsable} from '@/speaking/credentials/azureKeys';
import {ensureAzureKeysReady, readAzureKeysCache} from '@/speaking/credentials/azureKeysQuery';
import {useAzureKeysQueryWithClient} from '@/speaking/credentials/useAzureKeysQuery';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {type AzureKeys, selectAzureService} from '@/store/slices/storage';
import {useText} from '@/ui/texts/useLabels';

/** Whether the speech service would let the learner in now. */
export function useAzureSpeakingMicReadiness(isSpeaking: boolean) {
  const text = useText();
  const {dispatch, getState} = useAppStore();
  const {uid, isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const {queryClient, refetch, isPending, isError, isReady} = useAzureKeysQueryWithClient({
    enabled: !!isUserLoggedIn && !!uid,
  });
  const isMicLoading = isPending && !isSpeaking;

  return {
    isAzurePending: isPending,
    isMicLoading,
    micLoadingText:
      isError && !isReady
        ? text('txt_desc_speaking_error_general')
        : isMicLoading
          ? text('txt_loading')
          : undefined,
    ensureKeysBeforeMic: async (): Promise<boolean> =>
      !!(await ensureAzureKeysReady({
        queryClient,
        refetch,
        dispatch,
        persistedKeys: selectAzureService(getState()),
      })),
    /** Never fetches. */
    getUsableAzureKeys: (): AzureKeys | undefined =>
      [readAzureKeysCache(queryClient), selectAzureService(getState())].find(
        areAzureCredentialsUsable,
      ),
  };
}
