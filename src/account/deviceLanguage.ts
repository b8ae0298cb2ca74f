import {AVAILABLE_LOCALES, DEFAULT_LANGUAGE_CODE} from '@/lib/appConstants';
import {verifyLocaleString} from '@/lib/text';
import {preferredLocales} from '@/platform/device/locale';
import {updateNativeLanguage} from '@/progress/languages';
import {getAppLanguage} from '@/store/edition';
import type {AppThunk} from '@/store/rootReducer';

/** The learner speaks what the device speaks, where the app can. Gives the device's language. */
export const updateDeviceLocaleToNativeLanguage = (): AppThunk<string> => dispatch => {
  const deviceLanguage = verifyLocaleString(
    preferredLocales()[0]?.languageCode ?? DEFAULT_LANGUAGE_CODE,
  );
  const isOffered = AVAILABLE_LOCALES.includes(deviceLanguage);
  const isCourse = deviceLanguage === getAppLanguage();
  dispatch(updateNativeLanguage(isOffered && !isCourse ? deviceLanguage : DEFAULT_LANGUAGE_CODE));
  return deviceLanguage;
};
