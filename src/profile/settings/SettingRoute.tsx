import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {OfflineDownloadScreen} from '@/downloads/OfflineDownloadScreen';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {SettingRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {PrivacyPolicy, TermOfUse} from './legalPages';
import {ProfileAboutUs} from './ProfileAboutUs';
import {ProfileNotifications} from './ProfileNotifications';
import {ProfileSettings} from './ProfileSettings';
import {SettingsSound, VoiceSpeedPage} from './SettingsSound';

const Stack = createNativeStackNavigator<SettingRoutes>();

export function SettingRoute() {
  const dispatch = useAppDispatch();
  const isAppInChina = useAppSelector(getIsAppInChina);
  return (
    <Stack.Navigator
      initialRouteName="settings-details"
      screenOptions={{
        animation: STACK_ANIMATION.SLIDE_FROM_RIGHT,
        gestureEnabled: false,
        headerShown: false,
      }}
    >
      <Stack.Screen
        name="settings-details"
        component={ProfileSettings}
        listeners={{focus: () => dispatch(logScreenViewEvent('settings'))}}
      />
      <Stack.Screen name="settings-sound" component={SettingsSound} />
      <Stack.Screen name="notifications-screen" component={ProfileNotifications} />
      <Stack.Screen name="settings-sound-speed" component={VoiceSpeedPage} />
      <Stack.Screen name="about-us" component={ProfileAboutUs} />
      <Stack.Screen name="privacy-policy" component={PrivacyPolicy} />
      <Stack.Screen name="term-of-use" component={TermOfUse} />
      {isAppInChina ? null : (
        <Stack.Screen name="settings-offline-screen" component={OfflineDownloadScreen} />
      )}
    </Stack.Navigator>
  );
}
