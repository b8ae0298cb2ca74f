// Names of features that are still being built, doing nothing. Each goes when the real one lands.
import type {User} from 'firebase/auth';
import type {UserDocument} from '@/backend/sdk/wire';
import {AVAILABLE_LOCALES} from '@/lib/appConstants';
import {preferredLocales} from '@/platform/locale';
import {getAppLanguage} from '@/store/edition';
import {nativeLanguageUpdated, targetLanguageUpdated} from '@/store/learnerActions';
import type {AppThunk, RootState} from '@/store/rootReducer';
import type {UnitCrowns} from '@/store/slices/profileProgress';
import {alarmPermissionRequested} from '@/store/slices/reminder';

const doNothing =
  <Args extends unknown[]>() =>
  (..._args: Args): AppThunk<Promise<void>> =>
  async () => {};

// progress // PENDING
export const syncUserProfile = doNothing<[targetLanguage: string, document: UserDocument | null]>();
export const syncUserLanguageProgress =
  doNothing<[targetLanguage: string, document: Record<string, unknown> | null]>();
export const updateUnitProgress = doNothing<[unitCrowns: UnitCrowns]>();
export const updateNativeLanguage =
  (code: string): AppThunk =>
  dispatch =>
    void dispatch(nativeLanguageUpdated(code));
export const updateDeviceLocaleToNativeLanguage = (): AppThunk<string> => dispatch => {
  const code = preferredLocales()[0]?.languageCode ?? 'en';
  const isOffered = AVAILABLE_LOCALES.includes(code) && code !== getAppLanguage();
  dispatch(updateNativeLanguage(isOffered ? code : 'en'));
  return code;
};
export const saveUserLastTargetLanguage =
  (code: string): AppThunk<Promise<void>> =>
  async dispatch =>
    void dispatch(targetLanguageUpdated(code));
export const updateWeekNumberAction = doNothing<[weekNumber: number, language: string]>();
export const rollOverWeekIfNeeded = doNothing<[]>();

// account // PENDING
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
export const syncPushPermissionUserProperty = async () => {};
export const isPushPermissionGranted = async () => false;
export const takePushAskSettingsTrip = () => false;
export const logPushAskOsResult = (..._args: unknown[]) => {};
export const grantDefaultReminder = doNothing<[]>();

// motivation // PENDING
export const useCurrentStreak = () => 0;
export const useHasUserLearnedToday = () => false;
export const useStreakSaver = () => ({earnedStreakSaver: 0});
export const selectShowProfileTabAvatarDot = (_state: RootState) => false;
export const selectShouldShowRewardReveal = (_state: RootState) => false;
export const useIsScriptTabVisible = () => false; // PENDING script

// motivation's modals, notifications // PENDING
const Nothing = (_props: Record<string, unknown>) => null;
export const Streak = Nothing;
export const StreakShare = Nothing;
export const StreakSaverEarned = Nothing;
export const ChallengeRewardScreen = Nothing;
export const getCorrectVariantAndLabel = (..._args: unknown[]) => undefined;
export const openAlarmsAndReminderSetting = () => {};
export const updateAlarmsAndReminderPermission = (isRequested: boolean) =>
  alarmPermissionRequested(isRequested);
