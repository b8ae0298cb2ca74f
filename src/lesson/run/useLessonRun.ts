import {startTransition, useEffect, useEffectEvent, useRef} from 'react';
import type {
  GameElement,
  GameHandle,
  GameRunnerContext,
  GameRunnerState,
} from '@/exercise/contract';
import {silenceSounds} from '@/exercise/sounds/playFile';
import {DRAW_FAIL_LIMIT, RESULT_MODE, type ResultMode} from '@/lib/constants';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {useLatestState} from '@/lib/useLatestState';
import {recordGameAnswer, resetLessonSignals} from '@/progress/lessonSignals';
import {recordKept} from '@/result/recording/unrecordedResult';
import {useAppDispatch} from '@/store/hooks';
import {updateIsShowToast} from '@/store/slices/localSettings';
import {
  addMistakes,
  countWrongAnswer,
  endPass,
  endRun,
  enterStep,
  leaveStep,
  nextStep,
  quitPass,
  recordAnswer,
  retryRun,
  startPass,
  startRun,
} from './lessonRun';

/** Lets the old step slide away and the tap's feedback be drawn before the next step is built. */
const STEP_SWITCH_MS = 50;

const TYPES_WITH_MISSED_WORDS: ReadonlySet<GameType> = new Set([
  GAME_TYPES.LESSON,
  GAME_TYPES.EXAM,
  GAME_TYPES.REVIEW_EXAM,
  GAME_TYPES.TERMS_TO_PRACTICE,
]);

/** What the run has to know of the session that it builds itself; read when an answer comes in. */
type SessionFacts = {
  step?: GameElement;
  scoredSteps: number;
  characters: number;
  isExamReviewed: boolean;
};

/** The actions with which games drive a lesson. The rules stand in `lessonRun.ts`. */
export function useLessonRun(gameType: GameType, recordMissedWord: (wordId?: string) => void) {
  const dispatch = useAppDispatch();
  const {shown, read, update} = useLatestState(() => startRun(gameType));
  const gameRef = useRef<GameHandle>(null);
  const facts = useRef<SessionFacts>({scoredSteps: 0, characters: 0, isExamReviewed: false});
  const pendingSwitch = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  useEffect(() => {
    resetLessonSignals();
    return () => clearTimeout(pendingSwitch.current);
  }, []);

  // A link may lead away from the pass over the mistakes.
  const leavePass = useEffectEvent(() => {
    const {attemptId, isCorrectMistakes, resultMode} = read();
    if (isCorrectMistakes && resultMode === RESULT_MODE.NONE) void dispatch(recordKept(attemptId));
  });
  useEffect(() => leavePass, []);

  const setStates = (change: (states: GameRunnerState) => GameRunnerState) =>
    update(run => ({...run, states: change(run.states)}));

  /** A second tap on the way to the next step must neither skip that nor count twice. */
  const isSwitching = () => !read().states.isGameModalVisible;

  function switchTo(target: number): () => void {
    silenceSounds();
    update(run => leaveStep(run, target));
    clearTimeout(pendingSwitch.current);
    const timer = setTimeout(() => update(run => enterStep(run, target)), STEP_SWITCH_MS);
    pendingSwitch.current = timer;
    return () => clearTimeout(timer);
  }

  function advanceToNextGame(countMistake = false) {
    if (isSwitching()) return;
    const run = read();
    const next = nextStep(run);
    if (next === undefined) {
      update(endPass);
      return;
    }
    switchTo(next);
    if (run.isCorrectMistakes) {
      update(latest => ({...latest, passPosition: latest.passPosition + 1}));
      return;
    }
    setStates(latest => ({...latest, isShowingVantuMessage: true}));
    if (countMistake) update(latest => addMistakes(latest, 1));
  }

  function onFinishCurrentGame(done: boolean) {
    if (isSwitching()) return;
    const {step} = facts.current;
    const isGradedExam = gameType === GAME_TYPES.EXAM && !!step?.isExam;
    if (step?.gameId === GAME_TYPES.WRITING) {
      if (!done) return;
      const {currentGameIndex, numberOfWritingMistakes} = read().states;
      setStates(latest => ({...latest, isShowingVantuMessage: true}));
      if (numberOfWritingMistakes >= DRAW_FAIL_LIMIT) update(run => addMistakes(run, 1));
      switchTo(currentGameIndex + 1);
    } else if (done) {
      if (isGradedExam && read().states.currentLives < 1) {
        update(run => endRun(run, RESULT_MODE.EXAM_FAIL));
      }
      advanceToNextGame();
    } else {
      update(run => countWrongAnswer(run, isGradedExam));
    }
  }

  function onPressContinueButton(force = false) {
    const isEnabled = facts.current.step?.mainButtonEnabled || read().states.isMainButtonEnabled;
    if ((force || isEnabled) && !isSwitching()) {
      const check = gameRef.current?.onContinueHandler;
      if (check) {
        setStates(latest => ({...latest, isAnswerChecked: true}));
        check();
      } else {
        advanceToNextGame();
      }
    }
    dispatch(updateIsShowToast(false));
  }

  const setIsCorrectAnswer: GameRunnerContext['setIsCorrectAnswer'] = (
    isCorrect,
    answer,
    dialogueAnswer,
  ) => {
    const {step, ...session} = facts.current;
    const wordId = answer?.word.wordId;
    recordGameAnswer({
      gameKey: read().states.currentGameKey,
      gameType: step?.gameId,
      isCorrect,
      wordId,
    });
    // The crowns may follow a moment after the verdict.
    startTransition(() => {
      if (!isCorrect && !dialogueAnswer && TYPES_WITH_MISSED_WORDS.has(gameType)) {
        recordMissedWord(wordId);
      }
      update(run =>
        recordAnswer(run, {isCorrect, answer, dialogueAnswer}, {gameType, step, ...session}),
      );
    });
  };

  // Arrow functions, for the compiler keeps those of an object from one display to the next. What a
  // tap does not change is then not drawn again, and its feedback comes sooner.
  const actions = {
    advanceToNextGame,
    navigateToGame: switchTo,
    onFinishCurrentGame,
    onPressContinueButton,
    onSelectAnswer: (selectedAnswer: string) =>
      setStates(latest => ({...latest, isMainButtonEnabled: true, selectedAnswer})),
    setIsCorrectAnswer,
    setNumberOfMistakes: (count: number) => update(run => addMistakes(run, count)),
    setNumberOfWritingMistakes: (count: number) =>
      setStates(latest => ({...latest, numberOfWritingMistakes: count})),
    setResultMode: (mode: ResultMode) => update(run => endRun(run, mode)),
  } satisfies Partial<GameRunnerContext>;

  return {
    run: shown,
    noteSession: (session: SessionFacts) => {
      facts.current = session;
    },
    gameRef,
    setStates,
    actions,
    setIsShowingVantuMessage: (isShowingVantuMessage: boolean) =>
      setStates(latest => ({...latest, isShowingVantuMessage})),
    retry: () => {
      resetLessonSignals();
      update(run => retryRun(run, gameType));
    },
    correctMistakes: () => update(startPass),
    quitPass: () => update(quitPass),
  };
}
