/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {updateIsAppInChina} from '@/account/auth/chinaCheck';
import type {NetworkReport} from '@/platform/network/network';
import {createLearnerStore} from '@/progress/testing';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {NetworkHandler} from './NetworkHandler';

const mockNetwork = {
  latest: {isConnected: true, isInternetReachable: true} as NetworkReport,
  listeners: new Set<(report: NetworkReport) => void>(),
};
jest.mock('@/backend/connectivity', () => ({
  addConnectivityListener(listener: (report: NetworkReport) => void) {
    mockNetwork.listeners.add(listener);
    listener(mockNetwork.latest);
    return () => mockNetwork.listeners.delete(listener);
  },
}));
jest.mock('@/config/analytics/instanceAnalytics', () => ({
  instanceAnalytics: {setAnalyticsCollectionEnabled: async () => {}},
}));
jest.mock('@/config/experiments/pushAsk', () => ({resolvePushAskVariant: () => () => {}}));
jest.mock('@/config/remote/loadRemoteConfigs', () => ({doLoadRemoteConfigs: () => () => {}}));
jest.mock('@/account/auth/chinaCheck', () => ({
  updateIsAppInChina: jest.fn(() => async () => false),
}));

test('in the background the network starts no work; the return brings its latest state', async () => {
  const store = createLearnerStore({});
  const isReachable = () => uiSelectors.selectIsInternetReachable(store.getState());
  const change = (isInternetReachable: boolean) =>
    act(async () => {
      mockNetwork.latest = {isConnected: true, isInternetReachable};
      for (const listener of mockNetwork.listeners) listener(mockNetwork.latest);
    });
  const go = (state: 'active' | 'background') =>
    act(async () => void store.dispatch(uiActions.updateAppState(state)));
  await act(async () => {
    render(
      <Provider store={store}>
        <NetworkHandler />
      </Provider>,
    );
  });
  await go('background');
  await change(false);
  await change(true);
  await go('active');
  expect(updateIsAppInChina).toHaveBeenCalledTimes(1);

  await go('background');
  await change(false);
  expect(isReachable()).toBe(true);
  await go('active');
  expect(isReachable()).toBe(false);
  await change(true);
  expect(updateIsAppInChina).toHaveBeenCalledTimes(2);
});
