import '@/games/registerGames';
import {createGameRoute} from '@/lesson/run/GameRoute';
import {AchievementsScreen} from '../AchievementsScreen';

export const GameRoute = createGameRoute(AchievementsScreen);
