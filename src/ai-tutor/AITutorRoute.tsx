import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {memo} from 'react';
import type {AITutorRoutes} from '@/navigation/routeParams';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {useTheme} from '@/ui/theme/theme';

const Stack = createNativeStackNavigator<AITutorRoutes>();

const AITutorLessonListScreen = lazyScreen<object>(
  async () => (await import('./lesson-list/AITutorLessonListScreen')).AITutorLessonListScreen,
);

/** Fetches the code, and runs what would hold up the first tap: the library for lists. */
export function preloadAITutorRoute(): void {
  void AITutorLessonListScreen.preload();
  import('@shopify/flash-list').then(({FlashList}) => FlashList).catch(() => {});
}

/** The tutor's lessons. It stands in three places, each with a history of its own. */
export const AITutorRoute = memo(function AITutorRoute() {
  const {common} = useTheme().colors;
  return (
    <Stack.Navigator
      screenOptions={{gestureEnabled: false, headerShown: false, headerTintColor: common[900]}}
    >
      <Stack.Screen name="ai-tutor-lesson-list" component={AITutorLessonListScreen} />
    </Stack.Navigator>
  );
});
