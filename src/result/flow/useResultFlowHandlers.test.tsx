/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {getResultModeFlags} from '../modes/resultModeFlags';
import {useResultFlowHandlers} from './useResultFlowHandlers';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/platform/app/inAppReview', () => ({isReviewAvailable: async () => true}));
jest.mock('@/store/selectors/curriculum', () => ({
  ...jest.requireActual('@/store/selectors/curriculum'),
  selectCurrentCurriculumUnitIds: () => ['1'],
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({goBack() {}}),
}));

test.each([
  ['a lesson asks for a rating', undefined, true],
  ['a review with a way of its own goes it', () => {}, false],
])('after the second lesson %s', async (_, onPressContinue, isAsked) => {
  const store = createLearnerStore({auth: signedIn()});
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const gameType = onPressContinue ? 'flashcard_flip' : 'lesson';
  const {result, rerender} = renderHook(
    ({isRecorded}) =>
      useResultFlowHandlers({
        session: {gameType, unit: '01', lesson: '02', onPressContinue},
        flags: getResultModeFlags(gameType, 'lesson-completed'),
        hasReview: false,
        isRecorded,
      }),
    {wrapper, initialProps: {isRecorded: false}},
  );
  await act(async () => {});
  rerender({isRecorded: true});
  const places: string[] = [];
  while (result.current.wayOut.place !== 'gone') {
    places.push(result.current.wayOut.place);
    act(() => result.current.wayOut.goOn());
  }
  expect(places[0]).toBe('summary');
  expect(places.includes('rating')).toBe(isAsked);
});
