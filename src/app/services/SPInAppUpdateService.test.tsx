/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {isUpdateAvailable, startUpdate} from '@/platform/app/inAppUpdate';
import {createLearnerStore} from '@/progress/testing';
import {AppUpdateListener} from './AppUpdateListener';
import {SPInAppUpdateService} from './SPInAppUpdateService';

jest.mock('@/backend/releaseStage', () => ({isAppInTestingStage: () => false}));
jest.mock('@/config/analytics/deviceDetails', () => ({getDeviceDetails: async () => ({})}));
jest.mock('@/platform/app/inAppUpdate', () => ({
  isUpdateAvailable: jest.fn(async () => true),
  startUpdate: jest.fn(async () => {}),
}));
jest.mock('../global-assets/fetchGlobalAssets', () => ({
  fetchAllGlobalAssets: () => async () => {},
}));

test.each([
  ['', 0],
  ['1.0.0', 1],
])('an installation of version "%s" starts %d updates', async (appVersion, updates) => {
  jest.clearAllMocks();
  await act(async () => {
    render(
      <Provider store={createLearnerStore({localSettings: {appVersion}})}>
        <AppUpdateListener />
        <SPInAppUpdateService />
      </Provider>,
    );
  });
  expect(isUpdateAvailable).toHaveBeenCalledTimes(updates);
  expect(startUpdate).toHaveBeenCalledTimes(updates);
});
