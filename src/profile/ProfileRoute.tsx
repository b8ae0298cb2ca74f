import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {ComingSoon} from '@/motivation/top-bar/ComingSoon';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {ProfileRoutes} from '@/navigation/routeParams';
import {ProfileScreen} from './ProfileScreen';

const Stack = createNativeStackNavigator<ProfileRoutes>();

export function ProfileRoute() {
  return (
    <Stack.Navigator
      initialRouteName="profile-details"
      screenOptions={{
        animation: STACK_ANIMATION.SLIDE_FROM_RIGHT,
        gestureEnabled: false,
        headerShown: false,
      }}
    >
      <Stack.Screen name="profile-details" component={ProfileScreen} />
      <Stack.Screen name="leaderboard" component={ComingSoon} />
    </Stack.Navigator>
  );
}
