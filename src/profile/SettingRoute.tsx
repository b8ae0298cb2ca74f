import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {OfflineDownloadScreen} from '@/downloads/OfflineDownloadScreen';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {SettingRoutes} from '@/navigation/routeParams';
import {ProfileNotifications} from './ProfileNotifications';
import {ProfileScreen} from './ProfileScreen';

const Stack = createNativeStackNavigator<SettingRoutes>();

export function SettingRoute() {
  return (
    <Stack.Navigator
      initialRouteName="settings-details"
      screenOptions={{
        animation: STACK_ANIMATION.SLIDE_FROM_RIGHT,
        gestureEnabled: false,
        headerShown: false,
      }}
    >
      <Stack.Screen name="settings-details" component={ProfileScreen} />
      <Stack.Screen name="notifications-screen" component={ProfileNotifications} />
      <Stack.Screen name="settings-offline-screen" component={OfflineDownloadScreen} />
    </Stack.Navigator>
  );
}
