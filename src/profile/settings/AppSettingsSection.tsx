import type {NativeStackNavigationProp} from '@react-navigation/native-stack';
import {useState} from 'react';
import {ImageAssets} from '@/images/imageAssets';
import {SettingScreen} from '@/navigation/routeNames';
import type {SettingRoutes} from '@/navigation/routeParams';
import {toggleTranscript} from '@/progress/gameSettings';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {
  getIsAppInChina,
  updateIsReminderNotification,
  updateIsReminderShown,
} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useText} from '@/ui/texts/useLabels';
import {SettingsRows} from './SettingsRows';

export type SettingsNavigation = Pick<NativeStackNavigationProp<SettingRoutes>, 'navigate'>;

export function AppSettingsSection({navigation}: {navigation: SettingsNavigation}) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {hasTranscript = false} = useAppSelector(selectTargetLanguageData);
  const isAppInChina = useAppSelector(getIsAppInChina);
  // A switch moves at once, without waiting for the store.
  const stored = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const [isTranscriptOn, setTranscriptOn] = useState(stored);
  return (
    <SettingsRows
      title={text('setting_txt_settingHeader')}
      rows={[
        {
          testID: 'ProfileSettings.Romanization',
          isHidden: !hasTranscript,
          isSwitch: true,
          label: text('purchase_txt_benefit_19'),
          image: ImageAssets.ICON_TRANSCRIPTION,
          switchValue: isTranscriptOn,
          onToggle: isOn => {
            setTranscriptOn(isOn);
            dispatch(toggleTranscript(isOn));
          },
        },
        {
          testID: 'ProfileSettings.Notifications',
          label: text('settings_notifications'),
          image: ImageAssets.NOTIFICATION_SETTING,
          onPress: () => {
            // The page opens without its picker.
            dispatch(updateIsReminderNotification(false));
            dispatch(updateIsReminderShown(false));
            navigation.navigate(SettingScreen.NOTIFICATIONS_SCREEN);
          },
        },
        {
          testID: 'ProfileSettings.Sounds',
          label: text('settings_sounds'),
          image: ImageAssets.SOUND_SETTING,
          onPress: () => navigation.navigate(SettingScreen.SETTINGS_SOUND_SCREEN),
        },
        {
          testID: 'ProfileSettings.OfflineLearning',
          isHidden: !!isAppInChina,
          label: text('txt_offline_mode'),
          image: ImageAssets.ICON_OFFLINE_SETTING,
          onPress: () => navigation.navigate(SettingScreen.SETTINGS_OFFLINE_SCREEN),
        },
      ]}
    />
  );
}
