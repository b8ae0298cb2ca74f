/** @jest-environment ./jest.browser.js */
import {act, renderHook, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {silenceSounds} from '@/exercise/sounds/playFile';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {keepResult} from '@/result/recording/unrecordedResult';
import {store} from '@/store/store';
import {useLessonRun} from './useLessonRun';

jest.mock('@/exercise/sounds/playFile', () => ({silenceSounds: jest.fn()}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));

const SWITCH_MS = 50;

test('a second "go on" on the way to the next step neither skips it nor counts twice', () => {
  jest.useFakeTimers();
  const {result} = renderHook(() => useLessonRun('lesson', () => {}), {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  });
  const goOn = () => result.current.actions.advanceToNextGame(true);
  const arrive = () => act(() => jest.advanceTimersByTime(SWITCH_MS));
  const answerWrong = () => act(() => result.current.actions.setIsCorrectAnswer(false));

  for (let step = 0; step < 3; step++) {
    answerWrong();
    act(() => {
      goOn();
      goOn();
    });
    arrive();
  }
  expect(result.current.run.states).toMatchObject({currentGameIndex: 3, numberOfMistakes: 3});
  expect(silenceSounds).toHaveBeenCalledTimes(3);

  act(() => result.current.correctMistakes());
  act(() => {
    goOn();
    goOn();
  });
  arrive();
  expect(result.current.run.states.currentGameIndex).toBe(1);
});

test('who leaves the pass over the mistakes by a link keeps what the lesson earned', async () => {
  jest.useRealTimers();
  const learner = createLearnerStore({auth: signedIn()});
  const {result, unmount} = renderHook(() => useLessonRun('lesson', () => {}), {
    wrapper: ({children}) => <Provider store={learner}>{children}</Provider>,
  });
  const lesson = {gameType: 'lesson', mode: 'lesson-completed', unit: '02', lesson: '01'} as const;
  const answers = {mistakes: 2, correctAnswers: [], incorrectAnswers: []};
  const {attemptId} = result.current.run;
  const earned = {attemptId, lessonName: 'lesson', bananaPoints: 150, finishedAtUtc: Date.now()};
  learner.dispatch(keepResult({...lesson, ...answers, ...earned}));
  act(() => result.current.correctMistakes());
  unmount();
  await waitFor(() => expect(learner.getState().profile.bananas).toBe(150));
});
