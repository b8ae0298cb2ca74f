import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {addAppStateListener} from '@/platform/app/appState';
import {ANDROID_API_LEVEL, isIOS} from '@/platform/platformConstant';
import {checkAlarmsAndReminderPermission} from '@/platform/system/notifications';
import {openAlarmSettings} from '@/platform/system/settingsPages';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {getReminderState, updateAlarmsAndReminderPermission} from '@/store/slices/reminder';
import {uiSelectors} from '@/store/slices/ui';

/** Since Android 14 only a permission lets reminders come at the exact minute. */
const needsPermission = !isIOS && ANDROID_API_LEVEL >= 34;

/** Explains the permission, once, where it interrupts nothing. */
export function selectIsAlarmPromptDue(state: RootState): boolean {
  const {isScheduledNotificationsEnabled, isAlarmsAndReminderPermissionRequested} =
    getReminderState(state);
  return (
    needsPermission &&
    isScheduledNotificationsEnabled &&
    !isAlarmsAndReminderPermissionRequested &&
    !uiSelectors.selectIsAITutorActive(state) &&
    !uiSelectors.selectIsResultFlowActive(state)
  );
}

/** Whoever switches reminders on hears of the permission again, unless it is there. */
export const checkExactAlarms = (): AppThunk<Promise<void>> => async dispatch => {
  if (!needsPermission) return;
  dispatch(updateAlarmsAndReminderPermission(await checkAlarmsAndReminderPermission()));
};

/** Changes when the permission comes, for reminders planned before it stay inexact. */
export function useExactAlarms(): boolean {
  const [areExact, setExact] = useState(false);
  useEffect(() => {
    if (!needsPermission) return;
    const look = () => void checkAlarmsAndReminderPermission().then(setExact);
    look();
    return addAppStateListener(look);
  }, []);
  return areExact;
}

/** Leads to where the learner lets the app remind them at the exact minute. */
export async function openAlarmsAndReminderSetting(): Promise<void> {
  try {
    await openAlarmSettings();
    console.debug('Alarms and Reminder permission is opened');
  } catch (error) {
    BugTracker.notify(error);
  }
}
