import {
  createNativeStackNavigator,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import type {ComponentType} from 'react';
import {GAME_TYPE_LESSON, type GameType} from '@/lib/gameTypes';
import type {GameRoutes} from '@/navigation/routeParams';
import {GameContainerView} from './GameContainerView';

const Stack = createNativeStackNavigator<GameRoutes>();

/** Another kind of session is another lesson, with a runner of its own. */
function GameContainerScreen({route: {params = {}}}: NativeStackScreenProps<GameRoutes, 'games'>) {
  const gameType = (params.gameType || GAME_TYPE_LESSON) as GameType;
  return <GameContainerView key={gameType} gameType={gameType} params={params} />;
}

/** The lesson stack. The achievements, which open from a result, stand above it. */
export function createGameRoute(Achievements: ComponentType) {
  return function GameRoute() {
    return (
      <Stack.Navigator screenOptions={{gestureEnabled: false, headerShown: false}}>
        <Stack.Screen name="games" component={GameContainerScreen} />
        <Stack.Screen name="achievements-scene" component={Achievements} />
      </Stack.Navigator>
    );
  };
}
