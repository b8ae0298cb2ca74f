import {useAzureKeysQuery} from '@/speaking/credentials/useAzureKeysQuery';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentUserID, selectIsUserLoggedIn} from '@/store/slices/auth';

/** Keeps the keys of the speech service fresh while somebody is signed in. */
export function AzureService() {
  const hasUser = !!useAppSelector(selectCurrentUserID);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  useAzureKeysQuery({enabled: isUserLoggedIn && hasUser});
  return null;
}
