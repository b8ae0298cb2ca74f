/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import type {User} from 'firebase/auth';
import {Provider} from 'react-redux';
import {getDatabaseService} from '@/backend/firebase/facade';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {AuthListener} from './AuthListener';

let mockFailures = 5;
const mockSave = jest.fn(() => async () => {});
jest.mock('@/account/auth/saveUserAuthentication', () => {
  if (mockFailures-- > 0) throw new Error('Loading failed');
  return {saveUserAuthentication: mockSave};
});
jest.mock('@/backend/sdk/lifecycle', () => ({initializeSdk: async () => {}, sdk: null}));
jest.mock('@/account/restrictedContents', () => ({setRestrictedContents: () => () => {}}));

test('who signs in gets in, however long the code for it takes', async () => {
  jest.useFakeTimers();
  const user = {uid: 'ann', isAnonymous: false} as User;
  jest.spyOn(getDatabaseService.auth, 'onAuthStateChanged').mockImplementation(listener => {
    listener(user);
    return () => {};
  });
  store.dispatch(uiActions.setIsInternetReachable(true));
  render(
    <Provider store={store}>
      <AuthListener />
    </Provider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(mockSave).toHaveBeenCalledWith(user);
});
