import {GAME_TYPES} from '@/lib/gameTypes';

/** Where a new learner goes on once the course is known: to the survey, which leads to the sign-up. */
export function courseSelectedRoute() {
  const params = {gameType: GAME_TYPES.TUTORIAL, lesson: '01'};
  return {screen: 'games', params: {screen: 'games', params}} as const;
}
