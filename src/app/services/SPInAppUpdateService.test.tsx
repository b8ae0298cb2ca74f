/** @jest-environment ./jest.browser.js */
import {NavigationContainer} from '@react-navigation/native';
import {QueryClientProvider} from '@tanstack/react-query';
import {act, render, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {getDatabaseService} from '@/backend/firebase/facade';
import {wait} from '@/lib/wait';
import {isUpdateAvailable, startUpdate} from '@/platform/app/inAppUpdate';
import {createLearnerStore} from '@/progress/testing';
import {queryClient} from '@/store/queryClient';
import {ServiceController} from './ServiceController';

jest.mock('@/backend/releaseStage', () => ({
  ...jest.requireActual('@/backend/releaseStage'),
  isAppInTestingStage: () => false,
}));
jest.mock('@/config/analytics/deviceDetails', () => ({getDeviceDetails: async () => ({})}));
jest.mock('@/platform/app/inAppUpdate', () => ({
  isUpdateAvailable: jest.fn(async () => true),
  startUpdate: jest.fn(async () => {}),
}));
jest.mock('../global-assets/fetchGlobalAssets', () => ({
  fetchAllGlobalAssets: () => async () => {},
}));

// One service starts after the other, and one of them stores the new version.
test.each([
  ['', 0],
  ['1.0.0', 1],
])('an installation of version "%s" starts %d updates', async (appVersion, updates) => {
  jest.clearAllMocks();
  const signIn = jest
    .spyOn(getDatabaseService.auth, 'onAuthStateChanged')
    .mockReturnValue(() => {});
  await act(async () => {
    render(
      <Provider store={createLearnerStore({localSettings: {appVersion}})}>
        <QueryClientProvider client={queryClient}>
          <NavigationContainer>
            <ServiceController />
          </NavigationContainer>
        </QueryClientProvider>
      </Provider>,
    );
  });
  await waitFor(() => expect(signIn).toHaveBeenCalled(), {timeout: 4000});
  await act(() => wait(0));
  expect(isUpdateAvailable).toHaveBeenCalledTimes(updates);
  expect(startUpdate).toHaveBeenCalledTimes(updates);
});
