import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {memo} from 'react';
import {SIGN_UP} from '@/navigation/routeNames';
import type {AuthRoutes} from '@/navigation/routeParams';
import {screens} from '../screens';
import {startAfresh} from './startAfresh';

const Stack = createNativeStackNavigator<AuthRoutes>();

/** The way to an account: a new learner can play a first lesson before signing up. Home comes next. */
export const AuthRoute = memo(function AuthRoute({onSignIn}: {onSignIn: () => void}) {
  return (
    <Stack.Navigator
      initialRouteName="onboarding"
      UNSTABLE_router={startAfresh}
      screenOptions={{gestureEnabled: false, headerShown: false}}
    >
      <Stack.Screen name="onboarding" component={screens.onboarding} />
      <Stack.Screen
        name="auth"
        component={screens.auth}
        initialParams={{mode: SIGN_UP}}
        listeners={{focus: onSignIn}}
      />
      <Stack.Screen name="download-screen" component={screens['download-screen']} />
      <Stack.Screen name="games" component={screens.games} />
      <Stack.Screen name="course" component={screens.course} />
    </Stack.Navigator>
  );
});
