/** @jest-environment ./jest.browser.js */
import {BugTracker} from '@/backend/errors/bugTracker';
import {getDatabaseService} from '@/backend/firebase/facade';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {updateRemoteConfig} from '@/store/slices/configs';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {doLoadRemoteConfigs} from './loadRemoteConfigs';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/releaseStage', () => ({isAppInTestingStage: () => false}));
jest.mock('@/backend/firebase/eventSink', () => ({sendToSink: jest.fn(async () => {})}));
jest.mock('@/backend/firebase/facade', () => ({
  getDatabaseService: {
    remoteConfig: {setConfigSettings: jest.fn(), fetchAndActivate: jest.fn(), getAll: jest.fn()},
  },
}));

const remoteConfig = jest.mocked(getDatabaseService.remoteConfig);

function serve(texts: Record<string, string>, hasNewValues = true) {
  const values = Object.entries(texts).map(([key, text]) => [
    key,
    {asString: () => text, getSource: () => 'remote'},
  ]);
  remoteConfig.getAll.mockReturnValue(Object.fromEntries(values));
  remoteConfig.fetchAndActivate.mockResolvedValue(hasNewValues);
}
const load = () => store.dispatch(doLoadRemoteConfigs());
const storedConfigs = () => store.getState().configs.remoteConfigs;

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(updateRemoteConfig(REMOTE_CONFIG_DEFAULTS));
  store.dispatch(uiActions.setIsDeepLinkClicked(false));
  store.dispatch(uiActions.setHasRemoteConfigAnswered(false));
});

it('takes known keys only, as JSON where they are JSON, over the built-in values', async () => {
  serve({
    ghostCrownsEnabled: 'true',
    pushAskAfterLessonPct: '40',
    mainNavTabFeature: 'ai_tutor',
    uniqueCourseLanguages: '["enth"]',
    somethingElse: '1',
  });
  await load();
  expect(storedConfigs()).toEqual({
    ...REMOTE_CONFIG_DEFAULTS,
    ghostCrownsEnabled: true,
    pushAskAfterLessonPct: 40,
    mainNavTabFeature: 'ai_tutor',
    uniqueCourseLanguages: ['enth'],
  });
  expect(FeatureFlagService.get('ghostCrownsEnabled')).toBe(true);
  expect(store.getState().ui).toMatchObject({
    hasRemoteConfigAnswered: true,
    isFetchingRemoteConfig: false,
  });

  // What the server no longer sends goes back to its built-in value.
  serve({mainNavTabFeature: 'ai_tutor'});
  await load();
  expect(storedConfigs().ghostCrownsEnabled).toBe(false);
  expect(FeatureFlagService.get('ghostCrownsEnabled')).toBe(false);
});

it('keeps the built-in list where the server sends something else', async () => {
  serve({sttAzureLanguages: '{}', uniqueCourseLanguages: '5', incompleteLanguages: 'all'});
  await load();
  expect(storedConfigs()).toEqual(REMOTE_CONFIG_DEFAULTS);
});

it('leaves the stored map alone while the server has nothing new', async () => {
  serve({mainNavTabFeature: 'ai_tutor'});
  await load();
  const before = storedConfigs();
  serve({mainNavTabFeature: 'ai_tutor'}, false);
  await load();
  expect(storedConfigs()).toBe(before);
});

it('does not answer for a link that is being opened', async () => {
  store.dispatch(uiActions.setIsDeepLinkClicked(true));
  await load();
  expect(remoteConfig.fetchAndActivate).not.toHaveBeenCalled();

  store.dispatch(uiActions.setIsDeepLinkClicked(false));
  serve({ghostCrownsEnabled: 'true'}, false);
  remoteConfig.fetchAndActivate.mockImplementation(async () => {
    store.dispatch(uiActions.setIsDeepLinkClicked(true));
    return false;
  });
  await load();
  expect(storedConfigs().ghostCrownsEnabled).toBe(true);
  expect(store.getState().ui.hasRemoteConfigAnswered).toBe(false);
});

it.each([
  [{code: '[remoteConfig/unknown] cancelled'}, 0],
  [new Error('The server is down'), 1],
])('keeps the stored map after the failure %j', async (error, reports) => {
  remoteConfig.fetchAndActivate.mockRejectedValue(error);
  await load();
  expect(storedConfigs()).toBe(REMOTE_CONFIG_DEFAULTS);
  expect(store.getState().ui.isFetchingRemoteConfig).toBe(false);
  expect(BugTracker.notify).toHaveBeenCalledTimes(reports);
});
