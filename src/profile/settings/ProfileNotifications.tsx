import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {ScrollView, View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectIsPushAskOsBlocked} from '@/config/experiments/pushAsk';
import {ImageAssets} from '@/images/imageAssets';
import {useOnMount} from '@/lib/useOnMount';
import {SettingsNavigationBar} from '@/motivation/top-bar/SettingsNavigationBar';
import type {SettingRoutes} from '@/navigation/routeParams';
import {useNotificationPromptText} from '@/notifications/ask/promptLabels';
import {resolvePushAskKind} from '@/notifications/ask/pushAskKind';
import {openPushNotificationSettings} from '@/notifications/permission/pushPermission';
import {formatClock} from '@/notifications/picker/clock';
import {ReminderModal} from '@/notifications/picker/ReminderModal';
import {checkExactAlarms} from '@/notifications/schedule/exactAlarms';
import {toggleScheduledNotificationsModal} from '@/notifications/schedule/reminderThunks';
import {showAlert} from '@/platform/system/alert';
import {updateMarketingEmail} from '@/progress/marketingEmail';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {
  getIsReminderNotification,
  getIsReminderShown,
  selectIsNotificationPermissionAsked,
  updateIsPushAskSettingsPending,
  updateIsReminderNotification,
  updateIsReminderShown,
} from '@/store/slices/localSettings';
import {
  selectIsScheduledNotificationsEnabled,
  selectScheduleNotificationsReminder,
} from '@/store/slices/reminder';
import {uiActions} from '@/store/slices/ui';
import {selectIsMarketingEmailOn} from '@/store/slices/userPreference';
import {ListInset} from '@/ui/lists/ListInset';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {BackdropView} from '@/ui/sheets/BackdropView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

/** Daily reminders, and whether the learner wants e-mails. */
export function ProfileNotifications({
  navigation,
}: Pick<NativeStackScreenProps<SettingRoutes, 'notifications-screen'>, 'navigation'>) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {neutralsLight} = useTheme().colors;
  const isReminderOn = useAppSelector(selectIsScheduledNotificationsEnabled);
  const {reminderTime, weekDays} = useAppSelector(selectScheduleNotificationsReminder);
  const isMarketingEmailOn = useAppSelector(selectIsMarketingEmailOn);
  const isPickerOpen = useAppSelector(
    state => getIsReminderShown(state) || getIsReminderNotification(state),
  );
  const switchReminder = useReminderSwitch();

  // A link may open this page right after the sign-in. Then the Welcome waits until it closes.
  const releaseWelcome = () => dispatch(uiActions.setIsWelcomeHeldForDeepLink(false));
  useOnMount(() => () => void releaseWelcome());

  const isEveryDay = weekDays.every(({isSelected}) => isSelected);
  const row = {backgroundColor: neutralsLight[100], isShowWhiteLine: true};
  return (
    <VUSafeContainerView ignoreBottomPadding>
      <BackdropView modalVisible={isPickerOpen} />
      <SettingsNavigationBar
        title={text('settings_notifications')}
        goPreviousScene={navigation.goBack}
        testID="ProfileNotifications.NavigationBar"
      />
      <ScrollView bounces={false} contentContainerStyle={{padding: spacing.md}}>
        <ListInset
          {...row}
          isSwitch
          label={text('modal_txt_notification_permission_title')}
          image={ImageAssets.NOTIFICATION_SETTING}
          switchValue={isReminderOn}
          onToggle={switchReminder}
          borderTopRadius={radius.md}
          testID="ProfileNotifications.NotificationToggle"
        />
        {isReminderOn ? (
          <View style={{paddingLeft: icon.lg + spacing.md, backgroundColor: neutralsLight[100]}}>
            <ListInset
              {...row}
              label={text(isEveryDay ? 'setting_txt_everyday' : 'setting_txt_somedays')}
              rightText={formatClock(reminderTime, 'hh:mm a')}
              showTrailing={false}
              onPress={() => dispatch(updateIsReminderNotification(true))}
            />
          </View>
        ) : null}
        <ListInset
          {...row}
          isSwitch
          isShowWhiteLine={false}
          label={text('settings_txt_marketing_email')}
          image={ImageAssets.ICON_EMAIL_OUTLINE}
          switchValue={isMarketingEmailOn}
          onToggle={isOn => dispatch(updateMarketingEmail(isOn, 'settings'))}
          borderBottomRadius={radius.md}
          testID="ProfileNotifications.MarketingEmailToggle"
        />
      </ScrollView>
      <ReminderModal
        reminderModalVisible={isPickerOpen}
        onPressCloseModal={isOpen => {
          dispatch(updateIsReminderShown(isOpen));
          dispatch(updateIsReminderNotification(false));
          releaseWelcome();
        }}
        setDailyReminder={switchReminder}
        testID="ProfileNotifications.ReminderModal"
      />
    </VUSafeContainerView>
  );
}

/** Switches reminders, unless only the system settings can let them appear. */
function useReminderSwitch(): (isOn: boolean) => Promise<void> {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const title = useText()('modal_txt_notification_permission_title');
  const text = useNotificationPromptText();

  const offerSettings = () =>
    showAlert(title, text('settingsBody'), [
      {text: text('secondary'), style: 'cancel'},
      {
        text: text('settingsPrimary'),
        onPress() {
          // `AppStateListener` sets the reminder up when the learner comes back with the permission.
          dispatch(updateIsPushAskSettingsPending(true));
          openPushNotificationSettings().catch(BugTracker.notify);
        },
      },
    ]);

  return async isOn => {
    if (isOn) {
      const state = store.getState();
      const kind = await resolvePushAskKind(
        selectIsPushAskOsBlocked(state),
        selectIsNotificationPermissionAsked(state),
      ).catch(BugTracker.notify);
      if (kind === 'settings') return offerSettings();
      await dispatch(checkExactAlarms());
    }
    dispatch(toggleScheduledNotificationsModal(isOn));
    // The path may still have to tell of a reminder that is now another one, or none.
    dispatch(uiActions.setReminderSnackbarTime(null));
  };
}
