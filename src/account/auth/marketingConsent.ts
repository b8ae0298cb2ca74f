import type {User} from 'firebase/auth';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import {getOneSignalPlayerIdSafe, isOneSignalEnabled} from '@/config/analytics/oneSignal';
import {settings} from '@/platform/settings';
import {SEND_CONFIRMATION_EMAIL_ON_CALL, updateMarketingEmail} from '@/progress/marketingEmail';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import type {AppThunk} from '@/store/rootReducer';
import {uiActions} from '@/store/slices/ui';
import {selectIsMarketingEmailOn} from '@/store/slices/userPreference';
import {waitForUserDocument} from './userDocument';

/** A login can only add consent to news by e-mail: an empty box takes back nothing given before. */
export const applyLoginMarketingConsent =
  (user: Pick<User, 'email'>, consent?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!(consent ?? selectIsMarketingEmailOn(getState()))) return;
    if (!(await dispatch(waitForUserDocument()))) return;
    const address = user.email ?? '';
    dispatch(uiActions.setMarketingEmailToast({address, needsConfirmation: false}));
    dispatch(updateMarketingEmail(true, 'login'));
  };

/** In some countries an address counts only once its owner has confirmed it. */
export function checkIsDeservedEmailConfirmation(
  nativeLanguage: string,
  languages: readonly string[] = REMOTE_CONFIG_DEFAULTS.confirmationEmailLanguages,
): boolean {
  return languages.includes(nativeLanguage) && isOneSignalEnabled();
}

export const sendMarketingEmailConfirmation =
  (
    email: string,
    nativeLangCode: string,
    name: string | undefined,
    subscribed: boolean,
  ): AppThunk<Promise<void>> =>
  async () => {
    const playerID = await getOneSignalPlayerIdSafe();
    getHttpsCallableFunctionName(SEND_CONFIRMATION_EMAIL_ON_CALL)({
      app_id: settings.oneSignalAppId,
      email,
      name,
      nativeLangCode,
      playerID,
      subscribed,
    }).catch(BugTracker.notify);
  };
