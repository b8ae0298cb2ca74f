import {BugTracker} from '@/backend/errors/bugTracker';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import {sdk} from '@/backend/sdk/lifecycle';
import type {MarketingEmailSource} from '@/backend/sdk/wire';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {waitForOneSignalLogin} from '@/config/analytics/oneSignal';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguage} from '@/store/slices/auth';
import {userPreferenceActions} from '@/store/slices/userPreference';

export const SEND_CONFIRMATION_EMAIL_ON_CALL = 'sendConfirmationEmail';
const UPDATE_MARKETING_EMAIL_SUBSCRIPTION_ON_CALL = 'updateMarketingEmailSubscription';

/** Whether the learner wants news by e-mail. */
export const updateMarketingEmail =
  (enabled: boolean, source: MarketingEmailSource): AppThunk =>
  (dispatch, getState) => {
    dispatch(userPreferenceActions.setIsMarketingEmailOn(enabled));
    sdk?.settings.updateMarketingEmail(enabled, source).catch(BugTracker.notify);
    // A German opt-in is subscribed by the confirmation that its e-mail asks for.
    const isConfirmedElsewhere = enabled && selectNativeLanguage(getState()) === 'de';
    if (source !== 'signup' || (enabled && !isConfirmedElsewhere)) {
      updateSubscription(enabled).catch(BugTracker.notify);
    }
    updateUserProperties({marketing_email_opt_in: enabled});
  };

async function updateSubscription(enabled: boolean): Promise<void> {
  await waitForOneSignalLogin(getAuthUserID());
  await getHttpsCallableFunctionName(UPDATE_MARKETING_EMAIL_SUBSCRIPTION_ON_CALL)({enabled});
}
