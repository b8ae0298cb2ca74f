/** @jest-environment ./jest.browser.js */
import {act, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {wait} from '@/lib/wait';
import {navigationRef} from '@/navigation/navigationRef';
import {
  languageStatsUpdated,
  nativeLanguageUpdated,
  savedUserAuthentication,
  targetLanguageUpdated,
} from '@/store/learnerActions';
import {type Curriculum, curriculumActions} from '@/store/slices/curriculum';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {selectIsShowWelcomeModal, updateIsTargetLanguageExists} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {DeepLinkNavigationService} from '../deep-links/deepLinkNavigationService';
import {AfterLoginModals} from './AfterLoginModals';

jest.mock('./Welcome', () => ({Welcome: () => 'Welcome'}));

type Action = Parameters<typeof store.dispatch>[0];
const dispatch = (...actions: Action[]) =>
  act(async () => {
    for (const action of actions) store.dispatch(action);
    // Courses reach the store a moment later, and its subscribers in the turn after that.
    await wait(160);
    await wait(0);
  });
const isWelcomeShown = () => screen.queryByText('Welcome') !== null;

beforeEach(() => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({routeNames: ['home']} as never);
});

test('a held link opens before the Welcome, which waits while the reminder settings are open', async () => {
  const open = jest
    .spyOn(DeepLinkNavigationService.prototype, 'processPendingDeepLink')
    .mockReturnValue(true);
  const link = {status: 'active', screen: 'settings-root', sub_screen: 'notifications-screen'};
  render(
    <Provider store={store}>
      <AfterLoginModals />
    </Provider>,
  );
  await dispatch(
    nativeLanguageUpdated('en'),
    targetLanguageUpdated('th'),
    fetchedLanguageCourses({th: {lang: 'Thai'}}),
    savedUserAuthentication(),
    updateIsTargetLanguageExists(true),
  );
  expect(isWelcomeShown()).toBe(true);
  // Below it the learner's progress may still be on its way.
  await dispatch(uiActions.openSpinner());
  expect(isWelcomeShown()).toBe(false);
  await dispatch(uiActions.closeSpinner());

  // The units of the course are not known yet, so the link can't be opened.
  await dispatch(uiActions.setPendingDeepLink(link));
  expect(isWelcomeShown()).toBe(false);

  const curriculum = {levels: [{units: ['1']}]} as Curriculum;
  await dispatch(curriculumActions.setCurriculum({languageCode: 'en_th', curriculum}));
  expect(open.mock.calls).toEqual([[link]]);
  expect(isWelcomeShown()).toBe(false);

  await dispatch(uiActions.setIsWelcomeHeldForDeepLink(false));
  expect(isWelcomeShown()).toBe(true);
});

test('a learner of old needs no Welcome on a new device', async () => {
  render(
    <Provider store={store}>
      <AfterLoginModals />
    </Provider>,
  );
  expect(isWelcomeShown()).toBe(true);
  await dispatch(languageStatsUpdated({longestStreak: 5}));
  expect(isWelcomeShown()).toBe(false);
  expect(selectIsShowWelcomeModal(store.getState())).toBe(false);
});
