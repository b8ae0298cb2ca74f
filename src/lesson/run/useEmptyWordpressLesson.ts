import {GAME_TYPES, type GameType} from '@/lib/gameTypes';

// PENDING: fetches the missing pages once the notes can.
export function useEmptyWordpressLesson(gameType: GameType, stepCount: number, _unit: string) {
  const isNote = gameType === GAME_TYPES.GRAMMAR || gameType === GAME_TYPES.CULTURE_NOTE;
  return {isEmpty: isNote && stepCount === 0, isRetrying: false, retry: () => {}};
}
