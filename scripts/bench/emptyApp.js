/*
 * Shows one word in an otherwise empty app, as the yardstick for the cold start benchmark. That
 * benchmark bundles this code, serves it and waits until the element with the test id ready can be
 * tapped.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {createElement} from 'react';
import {AppRegistry, Text} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import 'react-native-reanimated';

// Tabs in a stack, with the app's own libraries for navigation, gestures and motion, and one word.
const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const Learn = () => createElement(Text, {testID: 'ready'}, 'Learn');
const Tabs = () =>
  createElement(Tab.Navigator, null, createElement(Tab.Screen, {name: 'Learn', component: Learn}));
const Home = () =>
  createElement(
    Stack.Navigator,
    null,
    createElement(Stack.Screen, {name: 'Home', component: Tabs}),
  );

// The outer function is the provider that the registry calls; the inner one is the component.
AppRegistry.registerComponent(
  'main',
  () => () =>
    createElement(
      GestureHandlerRootView,
      {style: {flex: 1}},
      createElement(NavigationContainer, null, createElement(Home)),
    ),
);
// The element with the id root must exist by now, so the page loads this script after it.
AppRegistry.runApplication('main', {rootTag: document.getElementById('root')});
