import {GRAMMAR_GYM_TIME_UP_RULE, type GrammarGymGameType} from '../file/grammarGymFile';

/** How one game of the workout ended. */
export type GrammarGymGameResult = {
  /** The id of the workout game, not of the section it was cut from. */
  sectionId: string;
  correct: number;
  total: number;
  isPassed: boolean;
  livesLeft: number;
  mistakes: number;
  isTimedOut: boolean;
};

/** One visit of the gym: its games one after the other, each with its own lives. */
export type GrammarGymSession = {
  step: 'rule' | 'start' | 'game' | 'results' | 'complete';
  gameIndex: number;
  lives: number;
  maxLives: number;
  /** Wrong answers in this game, those before a replay included. */
  mistakes: number;
  /** Steps done in this play of the game. */
  solved: number;
  /** No life is left, and the learner hasn't yet chosen how to go on. */
  isOutOfLives: boolean;
  /** The game is replayed for practice: without lives, and it can't be passed any more. */
  isDepleted: boolean;
  isTimedOut: boolean;
  isUntimed: boolean;
  /** Grows whenever the same game starts anew. */
  runId: number;
  startedAt: number | null;
  results: GrammarGymGameResult[];
  tipOpens: Record<GrammarGymGameType, number>;
  trainAgainCount: number;
};

export type GrammarGymAction =
  | {type: 'readRule' | 'slip' | 'solve' | 'retryGame' | 'timeUp' | 'complete'}
  | {type: 'start' | 'trainAgain'; now: number}
  | {type: 'finishGame'; sectionId: string; correct: number; total: number}
  | {type: 'skipGame' | 'continueAfterTimeUp'; sectionId: string; total: number}
  | {type: 'openTip'; gameType: GrammarGymGameType};

export function createSession(lives: number): GrammarGymSession {
  return {
    step: 'rule',
    gameIndex: 0,
    lives,
    maxLives: lives,
    mistakes: 0,
    solved: 0,
    isOutOfLives: false,
    isDepleted: false,
    isTimedOut: false,
    isUntimed: false,
    runId: 0,
    startedAt: null,
    results: [],
    tipOpens: {form_forge: 0, lane_sort: 0},
    trainAgainCount: 0,
  };
}

/** An action that doesn't apply returns the same session. */
export function grammarGymSessionReducer(
  session: GrammarGymSession,
  action: GrammarGymAction,
  gameCount: number,
): GrammarGymSession {
  switch (action.type) {
    case 'readRule':
      return {...session, step: 'start'};
    case 'start':
      return {...session, step: 'game', startedAt: action.now};
    case 'slip': {
      if (session.isOutOfLives) return session;
      const lives = Math.max(0, session.lives - 1);
      return {
        ...session,
        lives,
        mistakes: session.mistakes + 1,
        isOutOfLives: lives === 0 && !session.isDepleted,
      };
    }
    case 'solve':
      return {...session, solved: session.solved + 1};
    case 'finishGame':
      return endGame(session, gameCount, {
        sectionId: action.sectionId,
        correct: action.correct,
        total: action.total,
        isPassed: !session.isOutOfLives && !session.isDepleted,
      });
    case 'retryGame':
      return {
        ...session,
        isDepleted: true,
        isOutOfLives: false,
        lives: 0,
        solved: 0,
        runId: session.runId + 1,
      };
    case 'skipGame':
      return endGame(session, gameCount, {...failed(action), livesLeft: 0});
    case 'timeUp':
      if (session.isTimedOut || session.isOutOfLives) return session;
      return {
        ...session,
        isTimedOut: true,
        lives: Math.max(0, session.lives - (GRAMMAR_GYM_TIME_UP_RULE.costsLife ? 1 : 0)),
      };
    case 'continueAfterTimeUp':
      if (!session.isTimedOut) return session;
      if (GRAMMAR_GYM_TIME_UP_RULE.endsGame) return endGame(session, gameCount, failed(action));
      return {
        ...session,
        isTimedOut: false,
        isOutOfLives: session.lives === 0 && !session.isDepleted,
      };
    case 'openTip': {
      const {tipOpens} = session;
      return {
        ...session,
        tipOpens: {...tipOpens, [action.gameType]: tipOpens[action.gameType] + 1},
      };
    }
    case 'trainAgain':
      return {
        ...createSession(session.maxLives),
        step: 'game',
        isUntimed: true,
        runId: session.runId + 1,
        startedAt: action.now,
        trainAgainCount: session.trainAgainCount + 1,
      };
    case 'complete':
      return session.step === 'results' ? {...session, step: 'complete'} : session;
  }
}

const failed = ({sectionId, total}: {sectionId: string; total: number}) => ({
  sectionId,
  correct: 0,
  total,
  isPassed: false,
});

type Outcome = Pick<GrammarGymGameResult, 'sectionId' | 'correct' | 'total' | 'isPassed'> &
  Partial<GrammarGymGameResult>;

/** A game counts once: a late second report of it changes nothing. */
function endGame(session: GrammarGymSession, gameCount: number, outcome: Outcome) {
  const {gameIndex, isTimedOut, lives, maxLives, mistakes, results} = session;
  if (results.some(({sectionId}) => sectionId === outcome.sectionId)) return session;
  const isLast = gameIndex + 1 >= gameCount;
  return {
    ...session,
    results: [...results, {livesLeft: lives, mistakes, isTimedOut, ...outcome}],
    lives: maxLives,
    mistakes: 0,
    solved: 0,
    isOutOfLives: false,
    isDepleted: false,
    isTimedOut: false,
    gameIndex: isLast ? gameIndex : gameIndex + 1,
    step: isLast ? ('results' as const) : ('game' as const),
  };
}
