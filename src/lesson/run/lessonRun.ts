import {clearAnswerState} from '@/exercise/answers/answerState';
import type {DialogueAnswer, GameAnswer, GameElement, GameRunnerState} from '@/exercise/contract';
import type {ResultMode} from '@/lib/constants';
import {RESULT_MODE} from '@/lib/constants';
import {GAME_TYPES, type GameType, SCORED_GAME_IDS} from '@/lib/gameTypes';
import {generateRandomNumber} from '@/lib/numbers';
import {randomId} from '@/platform/device/randomId';
import {liveCrowns} from '@/progress/crowns';
import {initialRunnerState} from './initialRunnerState';

// The rules of a running lesson. Each takes the run as it is and gives the run as it will be.

export type LessonRun = {
  /** Of the lesson together with the passes over its mistakes. */
  attemptId: string;
  states: GameRunnerState;
  /** Anything but "none" shows the result. */
  resultMode: ResultMode;
  slideDirection: 'forward' | 'back';
  /** The pass that asks the wrong answers once more, after the lesson. */
  isCorrectMistakes: boolean;
  /** Which entry of `incorrectGamesIndex` the pass shows. */
  passPosition: number;
  correctedSteps: number[];
  isQuitCorrectMistakes: boolean;
};

const EXAMS: readonly GameType[] = [GAME_TYPES.EXAM, GAME_TYPES.REVIEW_EXAM];
const isAnyExam = (gameType: GameType): boolean => EXAMS.includes(gameType);

const livesAtStart = (gameType: GameType) => (isAnyExam(gameType) ? 3 : 0);

export const startRun = (gameType: GameType): LessonRun => ({
  attemptId: randomId(),
  states: {...initialRunnerState(), currentLives: livesAtStart(gameType)},
  resultMode: RESULT_MODE.NONE,
  slideDirection: 'forward',
  isCorrectMistakes: false,
  passPosition: 0,
  correctedSteps: [],
  isQuitCorrectMistakes: false,
});

/** The same lesson from its first step. */
export const retryRun = (run: LessonRun, gameType: GameType): LessonRun => {
  const {currentGameKey, dialogueAnswer} = run.states;
  const fresh = startRun(gameType);
  return {...fresh, states: {...fresh.states, currentGameKey, dialogueAnswer}};
};

const change = (run: LessonRun, changes: Partial<GameRunnerState>): LessonRun => ({
  ...run,
  states: {...run.states, ...changes},
});

// ——— Steps ———

/** Slides the step out and stops Continue; the next step follows a moment later. */
export const leaveStep = (run: LessonRun, target: number): LessonRun => ({
  ...change(run, {isAnswerChecked: false, isGameModalVisible: false, isMainButtonEnabled: false}),
  slideDirection: target < run.states.currentGameIndex ? 'back' : 'forward',
});

/** A step starts afresh, unless the learner went back to it. */
export const enterStep = (run: LessonRun, target: number): LessonRun =>
  change(run, {
    ...clearAnswerState(run.states),
    currentGameIndex: target,
    currentGameKey:
      run.slideDirection === 'back' ? run.states.currentGameKey : newKey(run.states.currentGameKey),
    isGameModalVisible: true,
  });

function newKey(oldKey: number): number {
  const key = generateRandomNumber(0, 999_999);
  return key === oldKey ? key + 1 : key;
}

/** Where the run goes on, or nothing when the pass over the mistakes has come to its end. */
export function nextStep({states, isCorrectMistakes, passPosition}: LessonRun): number | undefined {
  if (!isCorrectMistakes) return states.currentGameIndex + 1;
  return states.incorrectGamesIndex[passPosition + 1];
}

// ——— Answers ———

export type JudgedAnswer = {
  isCorrect: boolean;
  answer?: GameAnswer | null;
  dialogueAnswer?: DialogueAnswer;
};

type Session = {
  gameType: GameType;
  step?: Pick<GameElement, 'gameId' | 'isExam'>;
  scoredSteps: number;
  /** How many characters a writing lesson has. */
  characters: number;
  /** Exams keep their answers only for the words to practise. */
  isExamReviewed: boolean;
};

const REVIEWED: readonly GameType[] = [
  GAME_TYPES.LESSON,
  GAME_TYPES.REVIEW_EXAM,
  GAME_TYPES.TERMS_TO_PRACTICE,
];

export function recordAnswer(run: LessonRun, judged: JudgedAnswer, session: Session): LessonRun {
  const {isCorrect, answer, dialogueAnswer} = judged;
  const {gameType, step} = session;
  let next = run;
  if (gameType === GAME_TYPES.EXAM) {
    if (session.isExamReviewed && answer?.word.wordId) next = keepAnswer(next, isCorrect, answer);
  } else if (REVIEWED.includes(gameType)) {
    if (dialogueAnswer) next = change(next, {dialogueAnswer});
    else if (answer) next = keepAnswer(next, isCorrect, answer);
    next = markStep(next, isCorrect);
  }
  if (!isCorrect || !step?.gameId || !SCORED_GAME_IDS.has(step.gameId)) return next;
  next = change(next, {numberOfCorrectAnswer: next.states.numberOfCorrectAnswer + 1});
  return step.isExam ? next : raiseLives(next, session);
}

const keepAnswer = (run: LessonRun, isCorrect: boolean, answer: GameAnswer) => {
  const list = isCorrect ? 'correctAnswers' : 'incorrectAnswers';
  return change(run, {[list]: [...run.states[list], answer]});
};

/** A wrong step comes again in the pass; a right answer there takes its mistake back. */
function markStep(run: LessonRun, isCorrect: boolean): LessonRun {
  const {currentGameIndex, incorrectGamesIndex, numberOfMistakes} = run.states;
  if (run.isCorrectMistakes) {
    if (!isCorrect) return run;
    return {
      ...change(run, {numberOfMistakes: numberOfMistakes - 1}),
      correctedSteps: [...run.correctedSteps, currentGameIndex],
    };
  }
  if (isCorrect) return run;
  return change(run, {incorrectGamesIndex: [...incorrectGamesIndex, currentGameIndex]});
}

/** One for a start; the others come with the last two characters. */
const writingLives = (written: number, characters: number) =>
  Math.max(1, 3 - (characters - written));

function raiseLives(run: LessonRun, {step, scoredSteps, characters}: Session): LessonRun {
  const {currentLives, numberOfCorrectAnswer, numberOfMistakes} = run.states;
  if (currentLives >= 3) return run;
  if (step?.gameId === GAME_TYPES.WRITING) {
    const written = numberOfCorrectAnswer - numberOfMistakes;
    if (written < 1) return run;
    return change(run, {currentLives: writingLives(written, characters)});
  }
  const lives = liveCrowns(numberOfCorrectAnswer, scoredSteps);
  return lives > currentLives ? change(run, {currentLives: lives}) : run;
}

/** An answer was found wrong. In the pass over the mistakes that costs nothing. */
export function countWrongAnswer(run: LessonRun, isGradedExam: boolean): LessonRun {
  if (run.isCorrectMistakes) return run;
  const {currentLives, numberOfMistakes} = run.states;
  return change(run, {
    numberOfMistakes: numberOfMistakes + 1,
    currentLives: isGradedExam ? currentLives - 1 : currentLives,
  });
}

export const addMistakes = (run: LessonRun, count: number): LessonRun =>
  change(run, {numberOfMistakes: run.states.numberOfMistakes + count});

// ——— The end, and the pass over the mistakes ———

export const endRun = (run: LessonRun, resultMode: ResultMode): LessonRun => ({...run, resultMode});

export const startPass = (run: LessonRun): LessonRun => ({
  ...change(run, {
    ...clearAnswerState(run.states),
    currentGameIndex: run.states.incorrectGamesIndex[run.passPosition] ?? 0,
    incorrectAnswers: [],
    isGameModalVisible: true,
  }),
  resultMode: RESULT_MODE.NONE,
  isCorrectMistakes: true,
});

/** What is still wrong stays for a further pass. */
export const endPass = (run: LessonRun): LessonRun => ({
  ...change(run, {
    incorrectGamesIndex: run.states.incorrectGamesIndex.filter(
      index => !run.correctedSteps.includes(index),
    ),
  }),
  passPosition: 0,
  resultMode: RESULT_MODE.LESSON_COMPLETED,
});

export const quitPass = (run: LessonRun): LessonRun => ({
  ...run,
  resultMode: RESULT_MODE.LESSON_COMPLETED,
  isQuitCorrectMistakes: true,
});

/** How the run stands: over, too, when it has gone past its last step. */
export function resultModeOf(
  {resultMode}: LessonRun,
  {gameType, isPastLastStep}: {gameType: GameType; isPastLastStep: boolean},
): ResultMode | 'trial' {
  const isOver = resultMode !== RESULT_MODE.NONE || isPastLastStep;
  if (!isOver) return RESULT_MODE.NONE;
  if (gameType === GAME_TYPES.TUTORIAL) return GAME_TYPES.TRIAL;
  if (resultMode !== RESULT_MODE.NONE) return resultMode;
  return isAnyExam(gameType) ? RESULT_MODE.EXAM_SUCCESS : RESULT_MODE.LESSON_COMPLETED;
}
