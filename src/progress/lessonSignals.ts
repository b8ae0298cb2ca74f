import {BugTracker} from '@/backend/errors/bugTracker';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {randomId} from '@/platform/device/randomId';

/** What the learner answered in the games of a lesson; the backend finds the words to practise in it. */
export type GameSignals = {
  gameType: string;
  mistakeItemIds: string[];
  answeredItemIds: string[];
};

type Game = {gameType: string; mistakes: Set<string>; answered: Set<string>};

/** The server refuses larger groups. */
const MOST_GAMES = 50;
const MOST_ITEMS = 100;

let games = new Map<string, Game>();

export function resetLessonSignals(): void {
  games = new Map();
}

/** A word that was answered wrong first and right later stays a mistake of its game. */
export function recordGameAnswer(answer: {
  gameKey: string | number;
  gameType?: string;
  wordId?: string;
  isCorrect: boolean;
}): void {
  const {gameType, wordId, isCorrect} = answer;
  if (!FeatureFlagService.getBoolean('learnerSignalsEnabled') || !gameType || !wordId) return;
  const key = String(answer.gameKey);
  const game = games.get(key) ?? {gameType, mistakes: new Set(), answered: new Set()};
  games.set(key, game);
  game.answered.add(wordId);
  if (!isCorrect) game.mistakes.add(wordId);
}

/** Says how large the group is when the server would refuse it. */
function findExcess(): string | null {
  const tooLarge = [...games.values()].find(
    ({mistakes, answered}) => mistakes.size > MOST_ITEMS || answered.size > MOST_ITEMS,
  );
  if (games.size <= MOST_GAMES && !tooLarge) return null;
  const {gameType = 'n/a', mistakes, answered} = tooLarge ?? {};
  return `games=${games.size}, gameType=${gameType}, mistakes=${mistakes?.size ?? 0}, answered=${answered?.size ?? 0}`;
}

/** All answers since the lesson began. They stay, for it may go on after its first result. */
export function readLessonSignals(): GameSignals[] | null {
  if (games.size === 0 || findExcess()) return null;
  return [...games.values()].map(({gameType, mistakes, answered}) => ({
    gameType,
    mistakeItemIds: [...mistakes],
    answeredItemIds: [...answered],
  }));
}

/** Takes the answers out, as a group of their own. */
export function collectLessonSignals(): {attemptId: string; results: GameSignals[]} | null {
  const results = readLessonSignals();
  const excess = findExcess();
  if (excess) {
    const message = 'LessonSignalsCollector: payload exceeds server caps, dropping signal group';
    BugTracker.notify(new Error(`${message} (${excess})`));
  }
  resetLessonSignals();
  return results && {attemptId: randomId(), results};
}
