/*
 * Checks the session reducer by playing lists of actions from a shared starting point, a session
 * with three lives in its first game. The reducer returns new objects and leaves the old ones
 * alone, so the tests can share these sessions. Where an action must not apply, toBe asks for the
 * very same object and not just an equal one.
 */
import {
  createSession,
  type GrammarGymAction,
  type GrammarGymSession,
  grammarGymSessionReducer,
} from './grammarGymSession';

/**
 * The second game is the last one, so the tests reach the results with two reports.
 */
const GAMES = 2;
const play = (session: GrammarGymSession, ...actions: GrammarGymAction[]) =>
  actions.reduce((state, action) => grammarGymSessionReducer(state, action, GAMES), session);

const slip = {type: 'slip'} as const;
/**
 * The clock is passed in with the action, so the tests need no fake timers.
 */
const inGame = play(createSession(3), {type: 'readRule'}, {type: 'start', now: 5000});
const outOfLives = play(inGame, slip, slip, slip);

test('the third wrong answer locks the game, and a fourth changes nothing', () => {
  expect(play(inGame, slip, slip)).toMatchObject({lives: 1, mistakes: 2, isOutOfLives: false});
  expect(outOfLives).toMatchObject({lives: 0, mistakes: 3, isOutOfLives: true});
  expect(play(outOfLives, slip)).toBe(outOfLives);
});

test('a replay without lives is never locked again and never passed', () => {
  // Three slips before the replay and three in it make six mistakes, while lives stay at 0 and
  // nothing locks.
  const replayed = play(outOfLives, {type: 'retryGame'}, slip, slip, slip);
  expect(replayed).toMatchObject({lives: 0, mistakes: 6, isOutOfLives: false, runId: 1});
  // The result keeps the 0 lives of the game that ended, and the next game starts with 3 again.
  const next = play(replayed, {type: 'finishGame', sectionId: 'a.1', correct: 2, total: 5});
  expect(next).toMatchObject({gameIndex: 1, lives: 3, mistakes: 0, isDepleted: false});
  expect(next.results).toEqual([
    expect.objectContaining({correct: 2, total: 5, isPassed: false, livesLeft: 0, mistakes: 6}),
  ]);
});

test('running out of time costs a life once and ends the game as not passed', () => {
  const goOn = {type: 'continueAfterTimeUp', sectionId: 'a.1', total: 4} as const;
  expect(play(inGame, goOn)).toBe(inGame);
  // Two slips and the time cost a life each, 3 - 2 - 1 = 0, yet only the slips count as mistakes.
  // These figures rest on costsLife and endsGame both being set in GRAMMAR_GYM_TIME_UP_RULE.
  const timedOut = play(inGame, slip, slip, {type: 'timeUp'});
  expect(timedOut).toMatchObject({lives: 0, mistakes: 2, isTimedOut: true, isOutOfLives: false});
  expect(play(timedOut, {type: 'timeUp'})).toBe(timedOut);
  const next = play(timedOut, goOn);
  expect(next).toMatchObject({gameIndex: 1, lives: 3, isTimedOut: false});
  expect(next.results).toEqual([
    {
      sectionId: 'a.1',
      correct: 0,
      total: 4,
      isPassed: false,
      livesLeft: 0,
      mistakes: 2,
      isTimedOut: true,
    },
  ]);
});

test('a game that is reported twice counts once; the last one leads to the results', () => {
  const finish = (sectionId: string) =>
    ({type: 'finishGame', sectionId, correct: 3, total: 3}) as const;
  const second = play(inGame, finish('a.1'));
  expect(play(second, finish('a.1'))).toBe(second);
  expect(play(second, {type: 'complete'})).toBe(second);
  // One slip leaves 2 lives, but a skipped game is recorded with 0. The index stays at 1 because
  // no third game follows.
  const done = play(second, slip, {type: 'skipGame', sectionId: 'b.1', total: 2});
  expect(done).toMatchObject({step: 'results', gameIndex: 1});
  expect(done.results[1]).toMatchObject({correct: 0, isPassed: false, livesLeft: 0, mistakes: 1});
  expect(play(done, {type: 'complete'}).step).toBe('complete');
});

test('training again starts over at the first game, without time and without the rules', () => {
  const tipped = play(inGame, {type: 'openTip', gameType: 'lane_sort'}, {type: 'retryGame'});
  expect(tipped.tipOpens).toEqual({form_forge: 0, lane_sort: 1});
  // The replay raised runId to 1 and training again makes it 2, while the opened tips go back to
  // 0.
  expect(play(tipped, {type: 'trainAgain', now: 9000})).toEqual({
    ...createSession(3),
    step: 'game',
    isUntimed: true,
    runId: 2,
    startedAt: 9000,
    trainAgainCount: 1,
  });
});
