/** @jest-environment ./jest.browser.js */
import {act, render, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {fetchFirebaseNode} from '@/backend/firebase/nodes';
import {fetchFirebaseContent} from '@/content/files/fetchFirebaseContent';
import {fetchMissingLabels} from '@/content/globalLabels';
import {wait} from '@/lib/wait';
import {loginUserSuccess, nativeLanguageUpdated} from '@/store/learnerActions';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {updateAppVersion} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {handleAppUpdate} from '../services/AppUpdateListener';
import {fetchAllGlobalAssets} from './fetchGlobalAssets';
import {useGlobalDownload, useNativeLanguageRemovalRefetch} from './useGlobalDownload';

jest.mock('@/content/files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('@/content/files/storageFiles', () => ({
  downloadStorageFile: async (url: string) => url,
  readAndCleanupCacheFile: async (path: string) =>
    JSON.stringify({allIds: ['btn_save'], byId: {btn_save: {content: path}}}),
}));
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

test('a first start without connection tries three times, and goes on when the network is back', async () => {
  jest.useFakeTimers();
  // Offline the database does not answer.
  let answer = (_courses: object) => {};
  const courses = new Promise<object>(resolve => {
    answer = resolve;
  });
  jest.mocked(fetchFirebaseNode).mockReturnValue(courses);
  await act(async () => {
    render(
      <Provider store={store}>
        <FirstStart />
      </Provider>,
    );
  });
  expect(attempts()).toHaveLength(0);
  act(() => void store.dispatch(nativeLanguageUpdated('en')));
  // Nobody waits that long for the list, and the last attempt is over by then.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(attempts()).toHaveLength(3);
  expect(store.getState().ui).toMatchObject({
    globalContentDownloading: false,
    globalDownloadFailures: 3,
  });

  await act(async () => {
    answer({th: {}});
    await jest.advanceTimersByTimeAsync(500);
  });
  expect(store.getState().global.languageCourses).toHaveProperty('th');
  // The texts are still missing.
  expect(attempts()).toHaveLength(4);
  // Those of a language that was chosen after the download can lack, too.
  store.dispatch(uiActions.globalDownloadsSuccess());
  for (const isReachable of [false, true]) {
    store.dispatch(uiActions.setIsInternetReachable(isReachable));
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(attempts()).toHaveLength(isReachable ? 5 : 4);
  }
  jest.useRealTimers();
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

test('a language that is chosen during a slow download stays, and so do its texts', async () => {
  let answer = () => {};
  const slow = new Promise<void>(resolve => {
    answer = resolve;
  });
  jest.mocked(fetchFirebaseContent).mockImplementation(async path => {
    if (path.endsWith('/en.json')) await slow;
    return {url: path, hash: '', hashKey: '', fileSize: 1};
  });
  store.dispatch(nativeLanguageUpdated('en'));
  const download = store.dispatch(fetchAllGlobalAssets('en'));
  store.dispatch(nativeLanguageUpdated('es'));
  await store.dispatch(fetchMissingLabels());
  answer();
  await download;
  await wait(200);
  const {auth, global} = store.getState();
  expect(auth.nativeLanguage).toBe('es');
  expect(global.globalLabels.btn_save).toContain('/es.json');
});

test('an update whose texts did not come is not done, and no screen tells of it', async () => {
  store.dispatch(updateAppVersion('1.0'));
  await store.dispatch(handleAppUpdate('1.1'));
  const {localSettings, ui} = store.getState();
  expect(localSettings.appVersion).toBe('1.0');
  expect(ui.currentError.message).toBe('');
});
