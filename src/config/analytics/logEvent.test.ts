/** @jest-environment ./jest.browser.js */
import {sendToSink} from '@/backend/firebase/eventSink';
import {anonymousUserSuccess, loginUserSuccess} from '@/store/learnerActions';
import {DEFAULT_AUTH_CURRENT_USER} from '@/store/slices/auth';
import {resetAnalytics} from '@/store/slices/offlineMode';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {
  initializeDefaultUserProperties,
  logEvent,
  replayQueuedEvent,
  updateUserProperties,
} from './logEvent';
import {resetTagRegistry} from './tagRegistry';

jest.mock('@/platform/device/deviceInfo', () => ({
  bundleId: 'org.vantu.universal',
  appVersion: '1.0',
}));
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {
    notify(error: unknown) {
      throw error;
    },
  },
}));
jest.mock('@/backend/firebase/eventSink', () => ({sendToSink: jest.fn(async () => {})}));

/** What one service got, in order. */
function sentTo(service: string) {
  const records = jest.mocked(sendToSink).mock.calls.flat();
  return records.filter(record => record.service === service);
}
const signIn = (uid: string, isAnonymous = false) =>
  store.dispatch(loginUserSuccess({...DEFAULT_AUTH_CURRENT_USER, uid, isAnonymous}));
const goOnline = (isOnline: boolean) => store.dispatch(uiActions.setIsInternetReachable(isOnline));
function replay() {
  const records = store.getState().offlineMode.analytics;
  store.dispatch(resetAnalytics());
  for (const record of records) store.dispatch(replayQueuedEvent(record));
}

beforeEach(() => {
  jest.mocked(sendToSink).mockClear();
  resetTagRegistry();
  store.dispatch(resetAnalytics());
});

it('keeps events until reachability is known, then sends them in order with their properties', () => {
  expect(store.getState().ui.isInternetReachable).toBeNull();
  store.dispatch(logEvent('open_app_first', {version: '1.0'}, {app_id: 'universal'}));
  store.dispatch(logEvent('screen_view', {screen_name: 'onboarding'}));
  expect(sendToSink).not.toHaveBeenCalled();

  goOnline(true);
  replay();
  expect(sentTo('amplitude').map(({name}) => name)).toEqual([
    '$identify',
    'open_app_first',
    'screen_view',
  ]);
  expect(sentTo('firebase').map(({name}) => name)).toEqual(['open_app_first', 'screen_view']);
  expect(store.getState().offlineMode.analytics).toEqual([]);
});

it.each([
  // Who caused the event, who is signed in at its replay, and whether the properties are sent.
  ['nobody', 'ann', true],
  ['ann', 'ann', true],
  ['ann', 'ben', false],
  ['a guest', 'ben', true],
])('an event of %s replayed under %s', (author, reader, hasProperties) => {
  goOnline(false);
  if (author === 'nobody') store.dispatch(anonymousUserSuccess({uid: ''}));
  else signIn(author, author === 'a guest');
  store.dispatch(logEvent('lesson_end', {}, {current_unit: 3}));

  signIn(reader);
  goOnline(true);
  replay();
  const names = sentTo('amplitude').map(({name}) => name);
  expect(names).toEqual(hasProperties ? ['$identify', 'lesson_end'] : ['lesson_end']);
});

it('keeps the owner of an event whose replay finds no internet again', () => {
  goOnline(false);
  signIn('ann');
  store.dispatch(logEvent('lesson_end', {}, {current_unit: 3}));
  signIn('ben');
  replay();
  expect(store.getState().offlineMode.analytics).toEqual([
    {eventName: 'lesson_end', parameter: {}, userProperties: {current_unit: 3}, uid: 'ann'},
  ]);
});

it('never lets first values overwrite the push tags of real ones', () => {
  goOnline(true);
  store.dispatch(uiActions.setIsOneSignalInitialized(true));
  updateUserProperties({current_unit: 3, name: 'not yet set', authentication_type: null});
  store.dispatch(initializeDefaultUserProperties());
  const tags = Object.assign({}, ...sentTo('onesignal').map(({params}) => params));
  expect(tags).toMatchObject({current_unit: '3', current_streak: '0', app_id: 'universal'});
  expect(sentTo('amplitude')[0]?.params).toEqual({
    set: {current_unit: '3', name: 'not yet set'},
    unset: ['authentication_type'],
  });
});
