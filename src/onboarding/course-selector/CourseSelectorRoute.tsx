import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {CourseSelectorRoutes} from '@/navigation/routeParams';
import {LanguagePicker} from './LanguagePicker';
import {LanguageSelectorScreen} from './LanguageSelector';

const Stack = createNativeStackNavigator<CourseSelectorRoutes>();

/** Choosing a course, for new learners and for those who want another one. */
export function CourseSelectorRoute() {
  return (
    <Stack.Navigator
      initialRouteName="course"
      screenOptions={{
        animation: STACK_ANIMATION.SLIDE_FROM_RIGHT,
        gestureEnabled: false,
        headerShown: false,
      }}
    >
      <Stack.Screen name="course" component={LanguagePicker} />
      <Stack.Screen name="languages" component={LanguageSelectorScreen} />
    </Stack.Navigator>
  );
}
