import {
  createNativeStackNavigator,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {AchievementsScreen} from '@/motivation/achievements/AchievementsScreen';
import type {GameRoutes} from '@/navigation/routeParams';
import {GameContainerView} from './GameContainerView';

const Stack = createNativeStackNavigator<GameRoutes>();

/** Another kind of session is another lesson, with a runner of its own. */
function GameContainerScreen({route: {params = {}}}: NativeStackScreenProps<GameRoutes, 'games'>) {
  const gameType = (params.gameType || GAME_TYPES.LESSON) as GameType;
  return <GameContainerView key={gameType} gameType={gameType} params={params} />;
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
