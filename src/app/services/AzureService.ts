import {useAppSelector} from '@/store/hooks';
import {selectCurrentUserID, selectIsUserLoggedIn} from '@/store/slices/auth';
import {useAzureKeysQuery} from '../notYet';

/** Keeps the keys of the speech service fresh while somebody is signed in. */
export function AzureService() {
  const hasUser = !!useAppSelector(selectCurrentUserID);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  useAzureKeysQuery({enabled: isUserLoggedIn && hasUser});
  return null;
}
