import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {useEffect} from 'react';
import {OfflineDownloadScreen} from '@/downloads/OfflineDownloadScreen';
import {ComingSoon} from '@/motivation/top-bar/ComingSoon';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {SettingRoutes} from '@/navigation/routeParams';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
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
      <Stack.Screen name="notifications-screen" component={ReminderSettings} />
      <Stack.Screen name="settings-offline-screen" component={OfflineDownloadScreen} />
    </Stack.Navigator>
  );
}

/** A link may open it right after the sign-in. Then the Welcome waits until it closes. */
function ReminderSettings() {
  const dispatch = useAppDispatch();
  useEffect(() => () => void dispatch(uiActions.setIsWelcomeHeldForDeepLink(false)), [dispatch]);
  return <ComingSoon />;
}
