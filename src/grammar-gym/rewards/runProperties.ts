/*
 * Turns a session into flat values for the events. The run properties start with zeros for each
 * game type and are then filled in from the games themselves, where a game with a result counts by
 * that result and the running one by the session's current lives. The quit step maps the learner's
 * place to a number counted from 1.
 */
import {
  GRAMMAR_GYM_DEFAULTS,
  type GrammarGymGameType,
  type GrammarGymSection,
} from '../file/grammarGymFile';
import type {GrammarGymSession} from '../session/grammarGymSession';

type WorkoutGames = readonly Pick<GrammarGymSection, 'id' | 'type'>[];

/** How a run went, for the events. Every game that a gym usually has is named, played or not. */
export function getGrammarGymRunProperties(session: GrammarGymSession, games: WorkoutGames) {
  const properties: Record<string, number> = {};
  // Numbers the games within their type: form_forge, lane_sort, form_forge become form_forge_1,
  // lane_sort_1 and form_forge_2.
  const played: Record<GrammarGymGameType, number> = {form_forge: 0, lane_sort: 0};
  for (const [type, opens] of Object.entries(session.tipOpens)) {
    for (let number = 1; number <= GRAMMAR_GYM_DEFAULTS.gamesPerSection; number++) {
      properties[`${type}_${number}_lives_lost`] = 0;
    }
    properties[`${type}_timeouts`] = 0;
    properties[`${type}_tip_opens`] = opens;
  }
  for (const [index, {id, type}] of games.entries()) {
    const {livesLost, isTimedOut} = howItWent(session, id, index);
    properties[`${type}_${++played[type]}_lives_lost`] = livesLost;
    // Adds up over all games of the type, unlike the lives, which have a property for each game.
    properties[`${type}_timeouts`] = (properties[`${type}_timeouts`] ?? 0) + Number(isTimedOut);
  }
  return {...properties, train_again: session.trainAgainCount};
}

function howItWent(session: GrammarGymSession, id: string, index: number) {
  const {gameIndex, lives, maxLives, results, step} = session;
  const result = results.find(({sectionId}) => sectionId === id);
  // With 3 lives at most and 2 left, 1 was lost.
  if (result) return {livesLost: maxLives - result.livesLeft, isTimedOut: result.isTimedOut};
  // A game that was not reached has lost nothing.
  const isRunning = step === 'game' && index === gameIndex;
  return isRunning
    ? {livesLost: maxLives - lives, isTimedOut: session.isTimedOut}
    : {livesLost: 0, isTimedOut: false};
}

/** Where the learner left. The rule pages are counted, but not told apart. */
export function getGrammarGymQuitStep(
  {gameIndex, step}: GrammarGymSession,
  games: WorkoutGames,
  rulePageCount: number,
): {game_type: string | undefined; step_index: number} {
  if (step === 'rule') return {game_type: 'rule_screen', step_index: 1};
  if (step === 'start') return {game_type: 'game_intro', step_index: rulePageCount + 1};
  // With 2 rule pages the intro is step 3, the first game 4 and the second 5.
  return {game_type: games[gameIndex]?.type, step_index: rulePageCount + 2 + gameIndex};
}
