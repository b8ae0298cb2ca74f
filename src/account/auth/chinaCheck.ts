import {isBackendAnswering} from '@/backend/probe';
import {fetchWithTimeout} from '@/lib/fetchWithTimeout';
import {CHINA_SERVER_IP_INFO_URL} from '@/platform/addresses';
import {createKeyValue} from '@/platform/storage/keyValue';
import {isAppUniversal} from '@/store/edition';
import type {AppThunk} from '@/store/rootReducer';
import {appInChinaUpdated} from '@/store/slices/localSettings';
import {startLogout} from './logout';

const CHINA_CHECK_TIMEOUT_MS = 3000;

/** Null when the check fails. */
async function isDeviceInChina(): Promise<boolean | null> {
  try {
    const options = {timeout: CHINA_CHECK_TIMEOUT_MS};
    const answer = await fetchWithTimeout(CHINA_SERVER_IP_INFO_URL, options, response =>
      response.json(),
    );
    return answer?.country === 'CN';
  } catch {
    return null;
  }
}

/**
 * The answer of the last check that succeeded. The slice can't hold it: a failed check and a logout set its flag to
 * false, and the next answer would then look like a journey and log the learner out.
 */
const answers = createKeyValue('chinaCheck');
const LAST_ANSWER = 'wasInChina';

/** Whether the device was in China when the last check succeeded. */
export const wasLastSeenInChina = (): boolean => answers.getString(LAST_ANSWER) === 'true';

/** What proves that there is internet where the backend may be out of reach, or before that is known. */
export const chinaProbeUrls = (): string[] =>
  isAppUniversal() && answers.getString(LAST_ANSWER) !== 'false' ? [CHINA_SERVER_IP_INFO_URL] : [];

/**
 * Finds out whether the app must do without the services that China does not let through. Whoever has travelled in or
 * out is logged out first, because the two worlds keep different accounts.
 */
export const updateIsAppInChina = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const answer = isAppUniversal() ? await isDeviceInChina() : null;
  if (answer !== null) {
    const stored = answers.getString(LAST_ANSWER);
    const before = stored === undefined ? getState().localSettings.isAppInChina : stored === 'true';
    if (before !== null && before !== answer) {
      await dispatch(startLogout());
    }
    answers.set(LAST_ANSWER, String(answer));
  }
  // Whoever reaches the backend may have an account. Without it nothing new is known, and lessons without an account
  // count only in China.
  const isInChina =
    answer ?? (isAppUniversal() && wasLastSeenInChina() && !(await isBackendAnswering()));
  dispatch(appInChinaUpdated(isInChina));
  return isInChina;
};
