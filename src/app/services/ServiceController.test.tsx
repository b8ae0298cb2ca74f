/** @jest-environment ./jest.browser.js */
import {NavigationContainer} from '@react-navigation/native';
import {QueryClientProvider} from '@tanstack/react-query';
import {act, render, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {getDatabaseService} from '@/backend/firebase/facade';
import {wait} from '@/lib/wait';
import {queryClient} from '@/store/queryClient';
import {appInChinaUpdated} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {store} from '@/store/store';
import {AppStateListener} from './AppStateListener';
import {ServiceController} from './ServiceController';

test('what China has no services for lets go of them there, and comes back afterwards', async () => {
  const stop = jest.fn();
  const subscribe = jest.spyOn(getDatabaseService.auth, 'onAuthStateChanged').mockReturnValue(stop);
  const travel = (isInChina: boolean) =>
    act(async () => {
      store.dispatch(appInChinaUpdated(isInChina));
      // Subscribers hear of changes in the next turn.
      await wait(0);
    });

  await act(async () => {
    render(
      <Provider store={store}>
        <QueryClientProvider client={queryClient}>
          <NavigationContainer>
            <ServiceController />
          </NavigationContainer>
        </QueryClientProvider>
      </Provider>,
    );
  });
  const listeners = () => subscribe.mock.calls.length - stop.mock.calls.length;
  // It comes in its turn.
  await waitFor(() => expect(listeners()).toBe(1), {timeout: 4000});
  await travel(true);
  expect(listeners()).toBe(0);
  await travel(false);
  expect(listeners()).toBe(1);
});

test('an app that came to the front before its services listen counts as in front', async () => {
  store.dispatch(uiActions.updateAppState('background'));
  await act(async () => {
    render(
      <Provider store={store}>
        <AppStateListener />
      </Provider>,
    );
  });
  expect(uiSelectors.selectAppState(store.getState())).toBe('active');
});
