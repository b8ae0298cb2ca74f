// Names of features that are still being built, doing nothing. Each goes when the real one lands.
import type {AppThunk, RootState} from '@/store/rootReducer';
import {alarmPermissionRequested} from '@/store/slices/reminder';

const doNothing =
  <Args extends unknown[]>() =>
  (..._args: Args): AppThunk<Promise<void>> =>
  async () => {};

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
