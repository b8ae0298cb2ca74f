import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import {memo, useEffect} from 'react';
import {AITutorRoute} from '@/ai-tutor/AITutorRoute';
import {STACK_ANIMATION} from '@/navigation/routeNames';
import type {HomeRoutes} from '@/navigation/routeParams';
import {lazyScreen, preloadInTurn} from '@/ui/navigation/lazyScreen';
import {OneByOne} from '@/ui/OneByOne';
import {useTheme} from '@/ui/theme/theme';
import {AfterLoginModals} from '../after-login/AfterLoginModals';
import {screens} from '../screens';
import {MainTabBarRoute} from './MainTabBarRoute';
import {startAfresh} from './startAfresh';

const Stack = createNativeStackNavigator<HomeRoutes>();

const SLIDE: NativeStackNavigationOptions = {animation: STACK_ANIMATION.SLIDE_FROM_RIGHT};
// No modal presentation: an iPhone would show none of the app's windows above it.
const STORY: NativeStackNavigationOptions = {animation: STACK_ANIMATION.SLIDE_FROM_BOTTOM};
const CARD: NativeStackNavigationOptions = {presentation: 'card'};

const UnitScreen = lazyScreen(async () => (await import('./UnitSubTabBar')).UnitSubTabBar);

/** Everything that a signed-in learner can open. */
export const HomeRoute = memo(function HomeRoute({hasModals = false}: {hasModals?: boolean}) {
  const {common} = useTheme().colors;
  // A first tap shall not wait for the code of its screen.
  useEffect(() => preloadInTurn([...Object.values(screens), UnitScreen]), []);
  return (
    <>
      <OneByOne>{hasModals ? <AfterLoginModals /> : null}</OneByOne>
      <Stack.Navigator
        initialRouteName="home"
        UNSTABLE_router={startAfresh}
        screenOptions={{gestureEnabled: false, headerShown: false, headerTintColor: common[900]}}
      >
        <Stack.Screen name="home" component={MainTabBarRoute} options={SLIDE} />
        <Stack.Screen name="ai-tutor" component={AITutorRoute} />
        <Stack.Screen name="unit" component={UnitScreen} />
        <Stack.Screen name="games" component={screens.games} />
        <Stack.Screen name="review-root" component={screens['review-root']} />
        <Stack.Screen
          name="course-progression-flashcard-scene"
          component={screens['course-progression-flashcard-scene']}
          options={SLIDE}
        />
        <Stack.Screen
          name="course-progression-grammar-gym-scene"
          component={screens['course-progression-grammar-gym-scene']}
          options={SLIDE}
        />
        <Stack.Screen name="dialog-root" component={screens['dialog-root']} />
        <Stack.Screen name="course" component={screens.course} options={SLIDE} />
        <Stack.Screen name="profile-root" component={screens['profile-root']} />
        <Stack.Screen
          name="achievements-scene"
          component={screens['achievements-scene']}
          options={SLIDE}
        />
        <Stack.Screen name="edit-profile" component={screens['edit-profile']} options={SLIDE} />
        <Stack.Screen name="leaderboard" component={screens.leaderboard} options={SLIDE} />
        <Stack.Screen name="unit-search" component={screens['unit-search']} />
        <Stack.Screen name="download-screen" component={screens['download-screen']} />
        <Stack.Screen name="course-download-screen" component={screens['course-download-screen']} />
        <Stack.Screen
          name="vantu-wrapped-story"
          component={screens['vantu-wrapped-story']}
          options={STORY}
        />
        <Stack.Screen name="settings-root" component={screens['settings-root']} />
        <Stack.Screen
          name="ai-tutor-onboarding"
          component={screens['ai-tutor-onboarding']}
          options={CARD}
        />
        <Stack.Screen
          name="ai-tutor-room"
          component={screens['ai-tutor-room']}
          // There is only one: from a screen above it, its links lead back to the conversation.
          getId={() => 'room'}
          options={CARD}
        />
      </Stack.Navigator>
    </>
  );
});
