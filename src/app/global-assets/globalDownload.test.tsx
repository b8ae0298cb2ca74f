/** @jest-environment ./jest.browser.js */
import {act, render, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {fetchFirebaseNode} from '@/backend/firebase/nodes';
import {fetchFirebaseContent} from '@/content/files/fetchFirebaseContent';
import {wait} from '@/lib/wait';
import {loginUserSuccess, nativeLanguageUpdated} from '@/store/learnerActions';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {updateAppVersion} from '@/store/slices/localSettings';
import {store} from '@/store/store';
import {handleAppUpdate} from '../services/AppUpdateListener';
import {useGlobalDownload, useNativeLanguageRemovalRefetch} from './useGlobalDownload';

jest.mock('@/content/files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('@/backend/firebase/nodes', () => ({fetchFirebaseNode: jest.fn()}));

const attempts = () =>
  jest.mocked(fetchFirebaseContent).mock.calls.filter(([path]) => path.endsWith('/labels/en.json'));

function FirstStart() {
  useGlobalDownload();
  return null;
}

beforeEach(() => {
  jest.mocked(fetchFirebaseContent).mockReset().mockRejectedValue(new Error('No connection'));
  jest.mocked(fetchFirebaseNode).mockResolvedValue({th: {}});
});

test('a first start without connection tries three times, and no more', async () => {
  // Offline the database does not answer.
  jest.mocked(fetchFirebaseNode).mockReturnValue(new Promise(() => {}));
  await act(async () => {
    render(
      <Provider store={store}>
        <FirstStart />
      </Provider>,
    );
  });
  expect(attempts()).toHaveLength(0);
  act(() => void store.dispatch(nativeLanguageUpdated('en')));
  await waitFor(() => expect(store.getState().ui.globalDownloadFailures).toBe(3));
  // Each attempt follows the failure before it at once, and so would a fourth.
  await act(() => wait(50));
  expect(attempts()).toHaveLength(3);
  expect(store.getState().ui.globalContentDownloading).toBe(false);
});

function App() {
  useNativeLanguageRemovalRefetch();
  return null;
}

test('who signs up with a language that is not offered gets the English texts', async () => {
  store.dispatch(nativeLanguageUpdated('fr'));
  await act(async () => {
    store.dispatch(fetchedLanguageCourses({en: {}, th: {}}));
    await wait(200);
    render(
      <Provider store={store}>
        <App />
      </Provider>,
    );
  });
  expect(attempts()).toHaveLength(0);
  const learner = {...store.getState().auth.currentUser, uid: 'jean', isAnonymous: false};
  act(() => void store.dispatch(loginUserSuccess(learner)));
  await waitFor(() => expect(attempts()).toHaveLength(1));
});

test('an update whose texts did not come is not done', async () => {
  store.dispatch(updateAppVersion('1.0'));
  await store.dispatch(handleAppUpdate('1.1'));
  expect(store.getState().localSettings.appVersion).toBe('1.0');
});
