import * as Application from 'expo-application';
import {ActivityAction, startActivityAsync} from 'expo-intent-launcher';
import {Linking, Platform} from 'react-native';

// Pages of the system settings that belong to this app. Each resolves when the page is open.

export async function openAppSettings(): Promise<void> {
  await Linking.openSettings();
}

export async function openNotificationSettings(): Promise<void> {
  if (Platform.OS !== 'android') return Linking.openSettings();
  open(ActivityAction.APP_NOTIFICATION_SETTINGS, {
    extra: {'android.provider.extra.APP_PACKAGE': Application.applicationId},
  });
}

/** Where the learner lets the app remind them at the exact minute. */
export async function openExactAlarmSettings(): Promise<void> {
  if (Platform.OS !== 'android') return Linking.openSettings();
  open(ActivityAction.REQUEST_SCHEDULE_EXACT_ALARM, {
    data: `package:${Application.applicationId}`,
  });
}

function open(...page: Parameters<typeof startActivityAsync>): void {
  // Its promise only settles when the learner comes back.
  startActivityAsync(...page).catch(() => Linking.openSettings());
}
