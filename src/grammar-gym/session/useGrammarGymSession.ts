/*
 * Keeps the session in React state and offers a function for each action the screens can send.
 * Every call goes through the reducer as an updater, so several calls before a render build on one
 * another instead of on an old state.
 */
import {useState} from 'react';
import type {GrammarGymGameType} from '../file/grammarGymFile';
import {
  createSession,
  type GrammarGymAction,
  type GrammarGymSession,
  grammarGymSessionReducer,
} from './grammarGymSession';

type SessionActions = ReturnType<typeof actionsFor>;
export type GrammarGymSessionControl = SessionActions & {state: GrammarGymSession};

/** Holds the state of one visit. The actions keep their identity. */
export function useGrammarGymSession({
  gameCount,
  lives,
}: {
  /**
   * Read on the first render only, like lives; a later change of either has no effect on the
   * running session.
   */
  gameCount: number;
  lives: number;
}): GrammarGymSessionControl {
  const [state, setState] = useState(() => createSession(lives));
  // Built once by the initializer, with the first gameCount inside. The argument called now is the
  // latest session, not a time.
  const [actions] = useState(() =>
    actionsFor(action => setState(now => grammarGymSessionReducer(now, action, gameCount))),
  );
  return {state, ...actions};
}

function actionsFor(apply: (action: GrammarGymAction) => void) {
  return {
    readRule: () => apply({type: 'readRule'}),
    // The clock is read here, which keeps the reducer pure.
    start: () => apply({type: 'start', now: Date.now()}),
    slip: () => apply({type: 'slip'}),
    solve: () => apply({type: 'solve'}),
    finishGame: (sectionId: string, score: {correct: number; total: number}) =>
      apply({type: 'finishGame', sectionId, ...score}),
    retryGame: () => apply({type: 'retryGame'}),
    skipGame: (sectionId: string, total: number) => apply({type: 'skipGame', sectionId, total}),
    timeUp: () => apply({type: 'timeUp'}),
    continueAfterTimeUp: (sectionId: string, total: number) =>
      apply({type: 'continueAfterTimeUp', sectionId, total}),
    openTip: (gameType: GrammarGymGameType) => apply({type: 'openTip', gameType}),
    trainAgain: () => apply({type: 'trainAgain', now: Date.now()}),
    complete: () => apply({type: 'complete'}),
  };
}
