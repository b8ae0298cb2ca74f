import type {GameType} from '@/lib/gameTypes';
import {
  countWrongAnswer,
  endPass,
  endRun,
  enterStep,
  type LessonRun,
  leaveStep,
  nextStep,
  recordAnswer,
  resultModeOf,
  retryRun,
  startPass,
  startRun,
} from './lessonRun';

const answerOf = (wordId: string) => ({
  word: {name: '', transcript: '', translate: '', wordId},
  sentence: null,
});
const goTo = (run: LessonRun, index: number) => enterStep(leaveStep(run, index), index);

function answer(
  run: LessonRun,
  isCorrect: boolean,
  {
    gameType = 'lesson' as GameType,
    gameId = 'quiz' as GameType,
    isExam = false,
    characters = 0,
  } = {},
) {
  const judged = isCorrect ? run : countWrongAnswer(run, isExam && gameType === 'exam');
  return recordAnswer(
    judged,
    {isCorrect, answer: answerOf('a0101000')},
    {gameType, step: {gameId, isExam}, scoredSteps: 10, characters, isExamReviewed: false},
  );
}

test('crowns of a lesson only rise, with its right answers', () => {
  let run = startRun('lesson');
  const lives = [];
  for (const isCorrect of [false, true, true, true, true, true, false, true, true, true, true]) {
    run = answer(run, isCorrect);
    lives.push(run.states.currentLives);
  }
  expect(lives).toEqual([0, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3]);
  expect(run.states.numberOfMistakes).toBe(2);
  expect(run.states.incorrectAnswers).toHaveLength(2);
});

test.each([
  [3, [1, 2, 3]],
  [4, [1, 1, 2, 3]],
  [5, [1, 1, 1, 2, 3]],
])('a writing lesson of %i characters gives its last crowns at the end', (characters, expected) => {
  let run = startRun('writing');
  const lives = expected.map(() => {
    run = answer(run, true, {gameType: 'writing', gameId: 'writing', characters});
    return run.states.currentLives;
  });
  expect(lives).toEqual(expected);
});

test('a wrong answer costs an exam a life, and a review exam none', () => {
  const wrong = (gameType: GameType) =>
    answer(startRun(gameType), false, {gameType, isExam: true}).states.currentLives;
  expect(wrong('exam')).toBe(2);
  expect(wrong('review-exam')).toBe(3);
});

test('wrong steps come once more, and what is still wrong stays for a further pass', () => {
  let run = answer(goTo(startRun('lesson'), 2), false);
  run = answer(goTo(run, 5), false);
  run = startPass(endRun(run, 'lesson-completed'));
  expect(run.states.currentGameIndex).toBe(2);
  run = answer(run, true);
  expect(run.states.numberOfMistakes).toBe(1);

  expect(nextStep(run)).toBe(5);
  run = answer({...goTo(run, 5), passPosition: 1}, false);
  expect(nextStep(run)).toBeUndefined();
  run = endPass(run);
  expect(run.states).toMatchObject({incorrectGamesIndex: [5], numberOfMistakes: 1});
  expect(startPass(run).states.currentGameIndex).toBe(5);
  expect(retryRun(run, 'lesson').states).toMatchObject({
    currentGameIndex: 0,
    incorrectGamesIndex: [],
    numberOfMistakes: 0,
  });
});

test('going back keeps the step, going on starts a fresh one', () => {
  const run = goTo(startRun('tutorial'), 1);
  const {currentGameKey} = run.states;
  expect(goTo(run, 0).states.currentGameKey).toBe(currentGameKey);
  expect(goTo(run, 2).states.currentGameKey).not.toBe(currentGameKey);
});

test('how a run ended', () => {
  const modeOf = (gameType: GameType, run = startRun(gameType)) =>
    resultModeOf(run, {gameType, isPastLastStep: true});
  expect(modeOf('lesson')).toBe('lesson-completed');
  expect(modeOf('review-exam')).toBe('exam-success');
  expect(modeOf('tutorial')).toBe('trial');
  // An exam that failed on its last question stays failed.
  expect(modeOf('exam', endRun(startRun('exam'), 'exam-fail'))).toBe('exam-fail');
  expect(resultModeOf(startRun('exam'), {gameType: 'exam', isPastLastStep: false})).toBe('none');
});
