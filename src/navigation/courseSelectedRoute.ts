import {GAME_TYPES} from '@/lib/gameTypes';

/** Where a new learner goes on once the course is known: to the survey, which leads to the sign-up. */
export function courseSelectedRoute(unit: string | false = false) {
  const params = {gameType: GAME_TYPES.TUTORIAL, lesson: '01', unit};
  return {screen: 'games', params: {screen: 'games', params}} as const;
}
