/** @jest-environment ./jest.browser.js */
import {QueryClientProvider} from '@tanstack/react-query';
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {queryClient} from '@/store/queryClient';
import {createLearnerStore, signedIn} from './testing';
import {useSetLessonCrownsMutation} from './useSetLessonCrownsMutation';

const mockWrite = jest.fn();
jest.mock('@/backend/sdk/lifecycle', () => ({
  sdk: {progress: {updateUserLessonCrowns: (...crowns: unknown[]) => mockWrite(...crowns)}},
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));

test('crowns are there at once, and go again when the backend refuses them', async () => {
  const store = createLearnerStore({
    auth: signedIn(),
    profileProgress: {unitCrowns: {2: {10: 1}}},
  });
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    </Provider>
  );
  const {result} = renderHook(useSetLessonCrownsMutation, {wrapper});
  const crowns = () => store.getState().profileProgress.unitCrowns[2]?.[10];

  let refuse = (_error: Error) => {};
  mockWrite.mockReturnValue(new Promise((_, reject) => (refuse = reject)));
  await act(async () => result.current.mutate({unit: 2, lesson: 10, crowns: 3}));
  expect(crowns()).toBe(3);
  expect(mockWrite).toHaveBeenCalledWith('th', 2, 10, 3, false);
  await act(async () => refuse(new Error('refused')));
  expect(crowns()).toBe(1);
});
