import {
  collectLessonSignals,
  readLessonSignals,
  recordGameAnswer,
  resetLessonSignals,
} from './lessonSignals';

const mockNotify = jest.fn();
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (error: Error) => mockNotify(error.message)},
}));

const answer = (gameKey: number, wordId: string | undefined, isCorrect = true) =>
  recordGameAnswer({gameKey, gameType: 'quiz', wordId, isCorrect});

beforeEach(() => {
  resetLessonSignals();
  mockNotify.mockClear();
});

test('a lesson hands its answers over once, and a mistake stays one', () => {
  answer(1, 'w1', false);
  answer(1, 'w1');
  answer(1, 'w2');
  answer(2, undefined);
  const results = [{gameType: 'quiz', mistakeItemIds: ['w1'], answeredItemIds: ['w1', 'w2']}];
  expect(readLessonSignals()).toEqual(results);
  expect(collectLessonSignals()).toEqual({attemptId: expect.any(String), results});
  expect(collectLessonSignals()).toBeNull();
});

test.each([
  ['games', 51, 1, 'games=51, gameType=n/a, mistakes=0, answered=0'],
  ['words', 1, 101, 'games=1, gameType=quiz, mistakes=0, answered=101'],
])('more %s than the backend takes are dropped whole', (_, games, words, counts) => {
  for (let game = 0; game < games; game += 1)
    for (let word = 0; word < words; word += 1) answer(game, `w${word}`);
  expect(readLessonSignals()).toBeNull();
  expect(collectLessonSignals()).toBeNull();
  expect(mockNotify.mock.calls).toEqual([[expect.stringContaining(`(${counts})`)]]);
});
