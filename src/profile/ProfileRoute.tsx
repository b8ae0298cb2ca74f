import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {AchievementsScreen} from '@/motivation/achievements/AchievementsScreen';
import {LeaderboardScreen} from '@/motivation/leaderboard/LeaderboardScreen';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {ProfileRoutes} from '@/navigation/routeParams';
import {useAppDispatch} from '@/store/hooks';
import {EditProfileScreen} from './identity/EditProfileScreen';
import {ProfileScreen} from './ProfileScreen';

const Stack = createNativeStackNavigator<ProfileRoutes>();

export function ProfileRoute() {
  const dispatch = useAppDispatch();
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
      <Stack.Screen name="edit-profile" component={EditProfileScreen} />
      <Stack.Screen
        name="leaderboard"
        component={LeaderboardScreen}
        listeners={{focus: () => dispatch(logScreenViewEvent('leaderboard'))}}
      />
      <Stack.Screen
        name="achievements-scene"
        component={AchievementsScreen}
        options={{animation: 'default'}}
      />
    </Stack.Navigator>
  );
}
