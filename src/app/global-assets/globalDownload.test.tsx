/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {fetchFirebaseContent} from '@/content/files/fetchFirebaseContent';
import {nativeLanguageUpdated} from '@/store/learnerActions';
import {updateAppVersion} from '@/store/slices/localSettings';
import {store} from '@/store/store';
import {handleAppUpdate} from '../services/AppUpdateListener';
import {useGlobalDownload} from './useGlobalDownload';

jest.mock('@/content/files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('@/backend/firebase/nodes', () => ({fetchFirebaseNode: async () => ({th: {}})}));

const attempts = () =>
  jest.mocked(fetchFirebaseContent).mock.calls.filter(([path]) => path.endsWith('/labels/en.json'));

function FirstStart() {
  useGlobalDownload();
  return null;
}

beforeEach(() => {
  jest.mocked(fetchFirebaseContent).mockReset().mockRejectedValue(new Error('No connection'));
});

test('a first start without connection tries three times, and no more', async () => {
  await act(async () => {
    render(
      <Provider store={store}>
        <FirstStart />
      </Provider>,
    );
  });
  expect(attempts()).toHaveLength(0);
  await act(async () => {
    store.dispatch(nativeLanguageUpdated('en'));
    await new Promise(resolve => setTimeout(resolve, 100));
  });
  expect(attempts()).toHaveLength(3);
  expect(store.getState().ui).toMatchObject({
    globalDownloadFailures: 3,
    globalContentDownloading: false,
  });
});

test('an update whose texts did not come is not done', async () => {
  store.dispatch(updateAppVersion('1.0'));
  await store.dispatch(handleAppUpdate('1.1'));
  expect(store.getState().localSettings.appVersion).toBe('1.0');
});
