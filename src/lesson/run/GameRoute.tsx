import {
  createNativeStackNavigator,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import {useState} from 'react';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {AchievementsScreen} from '@/motivation/achievements/AchievementsScreen';
import type {GameRoutes, LessonParams} from '@/navigation/routeParams';
import {GameContainerView} from './GameContainerView';

const Stack = createNativeStackNavigator<GameRoutes>();

/**
 * Inside a lesson the route and its screen have the same name, so the screen also gets what is meant
 * for the route: nothing, or the session one level deeper.
 */
function readSession(
  params: LessonParams | {screen: string; params?: LessonParams} | undefined,
): LessonParams | undefined {
  return params && 'screen' in params ? params.params : params;
}

function GameContainerScreen({route}: NativeStackScreenProps<GameRoutes, 'games'>) {
  const asked = readSession(route.params);
  const [session, setSession] = useState<LessonParams>(asked ?? {});
  if (asked && asked !== session) setSession(asked);
  const {gameType = GAME_TYPES.LESSON, unit, lesson} = session;
  // Another session is another lesson, with a runner of its own.
  const key = [gameType, unit, lesson].join();
  return <GameContainerView key={key} gameType={gameType as GameType} params={session} />;
}

/** The lesson, and the achievements, which open from its result. */
export function GameRoute() {
  return (
    <Stack.Navigator screenOptions={{gestureEnabled: false, headerShown: false}}>
      <Stack.Screen name="games" component={GameContainerScreen} />
      <Stack.Screen name="achievements-scene" component={AchievementsScreen} />
    </Stack.Navigator>
  );
}
