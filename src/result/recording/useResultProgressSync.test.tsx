/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {useResultProgressSync} from './useResultProgressSync';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/backend/sdk/lifecycle', () => ({sdk: null}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: () => ({type: 'event'}),
  updateUserProperties: () => {},
}));

test('a lesson whose mistakes are corrected over midnight keeps its day, but not a burst that has ended', async () => {
  jest.useFakeTimers({now: new Date(2026, 4, 20, 23, 51)});
  const store = createLearnerStore({
    auth: signedIn(),
    currentStreak: {
      currentStreak: 5,
      longestStreak: 5,
      dateLastPlayed: new Date(2026, 4, 19, 20).getTime() / 1000,
    },
  });
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const lesson = {gameType: 'lesson', mode: 'lesson-completed', unit: '02', lesson: '01'} as const;
  const earned = {...lesson, mistakes: 0, correctAnswers: [], incorrectAnswers: []};
  const showResult = (bananaPoints: number) =>
    renderHook(
      points =>
        useResultProgressSync({
          ...earned,
          attemptId: 'a1',
          lessonName: 'l',
          bananaPoints: points,
          onWordsCleared: () => {},
        }),
      {wrapper, initialProps: bananaPoints},
    );
  showResult(400).unmount();
  jest.setSystemTime(new Date(2026, 4, 21, 0, 1));
  const {result, rerender} = showResult(400);
  rerender(200);
  await act(() => result.current.onEntranceComplete());
  const {currentStreak, profile} = store.getState();
  expect(currentStreak).toMatchObject({currentStreak: 6, streakRecords: ['2026-05-20']});
  expect(profile.bananas).toBe(200);
});
