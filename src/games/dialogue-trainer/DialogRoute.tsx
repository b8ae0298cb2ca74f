import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {memo} from 'react';
import {DialogTabBarScreen} from '@/navigation/routeNames';
import type {DialogRoutes} from '@/navigation/routeParams';
import {Dialog} from './Dialog';
import {DialogScreen} from './DialogScreen';

const Stack = createNativeStackNavigator<DialogRoutes>();

/** The dialogue trainer: a dialogue, and the list of all. */
export const DialogRoute = memo(function DialogRoute() {
  return (
    <Stack.Navigator
      initialRouteName={DialogTabBarScreen.DIALOG_SCREEN}
      screenOptions={{headerShown: false, gestureEnabled: false}}
    >
      <Stack.Screen name={DialogTabBarScreen.DIALOG_SCREEN} component={Dialog} />
      <Stack.Screen name={DialogTabBarScreen.DIALOG_LIST_SCREEN} component={DialogScreen} />
    </Stack.Navigator>
  );
});
