/** @jest-environment ./jest.browser.js */
import {act, render, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {wait} from '@/lib/wait';
import {nativeLanguageUpdated} from '@/store/learnerActions';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {appInChinaUpdated, getAppVersion, updateAppVersion} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {store} from '@/store/store';
import {handleAppUpdate} from '../services/AppUpdateListener';
import {AppContainerChina} from './AppContainerChina';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/backend/firebase/nodes', () => ({
  fetchFirebaseNode: () => Promise.reject(new Error('Out of reach')),
}));
jest.mock('@/content/files/fetchFirebaseContent', () => ({
  fetchFirebaseContent: () => Promise.reject(new Error('Out of reach')),
}));
jest.mock('@/content/china/contentServer', () => ({
  fetchServerDocument: async () => '{"th":{"lang":"Thai"}}',
  findOnServer: async (url: string) => ({url, hash: '1', size: 1, download: async () => url}),
}));
jest.mock('@/content/files/storageFiles', () => ({
  readAndCleanupCacheFile: async (path: string) =>
    JSON.stringify({allIds: ['btn_save'], byId: {btn_save: {content: path}}}),
}));
jest.mock('./learnerHome', () => ({LearnerHome: {}}));
jest.mock('../navigators/AuthRoute', () => ({AuthRoute: () => null}));

beforeEach(() => store.dispatch(appInChinaUpdated(true)));

// The first, for the other one brings all texts of this run.
test('texts that the last run did not get come at the next start', async () => {
  store.dispatch(nativeLanguageUpdated('es'));
  store.dispatch(fetchedLanguageCourses({th: {}}));
  await wait(200);
  await act(async () => {
    render(
      <Provider store={store}>
        <AppContainerChina />
      </Provider>,
    );
  });
  await waitFor(() => expect(store.getState().global.labelLanguage).toBe('es'));
});

test('an update has its texts from the server there', async () => {
  store.dispatch(nativeLanguageUpdated('en'));
  store.dispatch(updateAppVersion('1.0'));
  await store.dispatch(handleAppUpdate('1.1'));
  expect(uiSelectors.selectErrorMessage(store.getState()).message).toBe('');
  expect(getAppVersion(store.getState())).toBe('1.1');
});
