// Names of features that are still being built, doing nothing. Each goes when the real one lands.
import type {User} from 'firebase/auth';
import {AVAILABLE_LOCALES} from '@/lib/appConstants';
import {preferredLocales} from '@/platform/locale';
import {updateNativeLanguage} from '@/progress/languages';
import {getAppLanguage} from '@/store/edition';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {alarmPermissionRequested} from '@/store/slices/reminder';

const doNothing =
  <Args extends unknown[]>() =>
  (..._args: Args): AppThunk<Promise<void>> =>
  async () => {};

// account // PENDING
export const updateDeviceLocaleToNativeLanguage = (): AppThunk<string> => dispatch => {
  const code = preferredLocales()[0]?.languageCode ?? 'en';
  const isOffered = AVAILABLE_LOCALES.includes(code) && code !== getAppLanguage();
  dispatch(updateNativeLanguage(isOffered ? code : 'en'));
  return code;
};
export const saveUserAuthentication = doNothing<[user: User]>();
export const startLogout = doNothing<[uid?: string]>();
export const setRestrictedContents = doNothing<[uid: string]>();
export const waitForUserDocument = (): AppThunk<Promise<boolean>> => async () => false;
type LanguagePair = {nativeLanguage: string; targetLanguage: string};
export const leaveAuthUserSignedOut = (_pair: LanguagePair) => {};
export const leaveAuthAnonymousLogoutTriggered = (_pair: LanguagePair) => {};
export const leaveOnboardingBreadcrumb = (
  _message: string,
  _metadata?: Record<string, unknown>,
  _type?: string,
) => {};

// result, review, games // PENDING
export const fetchLeaderBoardData = doNothing<[targetLanguage: string, uid: string]>();
export const fetchFavoriteWords = doNothing<[]>();
export const clearWordPressData = doNothing<[]>();
export const fetchWordpressGrammarCategory = doNothing<[native: string, target: string]>();
export const fetchWordpressCultureCategory = doNothing<[native: string, target: string]>();

// speaking, notifications // PENDING
export const useAzureKeysQuery = (_options: {enabled: boolean}) => {};
export const takePushAskSettingsTrip = () => false;
export const logPushAskOsResult = (..._args: unknown[]) => {};
export const grantDefaultReminder = doNothing<[]>();

// motivation // PENDING
export const selectShowProfileTabAvatarDot = (_state: RootState) => false;
export const selectShouldShowRewardReveal = (_state: RootState) => false;
export const useIsScriptTabVisible = () => false; // PENDING script

// motivation's modals, notifications // PENDING
const Nothing = (_props: Record<string, unknown>) => null;
export const Streak = Nothing;
export const StreakShare = Nothing;
export const ChallengeRewardScreen = Nothing;
export const openAlarmsAndReminderSetting = () => {};
export const updateAlarmsAndReminderPermission = (isRequested: boolean) =>
  alarmPermissionRequested(isRequested);
