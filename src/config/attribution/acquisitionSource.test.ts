/** @jest-environment ./jest.browser.js */
import {sendToSink} from '@/backend/firebase/eventSink';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {
  flushPendingAcquisitionSourceTag,
  reportAcquisitionSourceFromDeepLink,
  reportAcquisitionSourceFromInstallConversion,
  resendAcquisitionSourceTag,
} from './acquisitionSource';

jest.mock('@/platform/device/deviceInfo', () => ({
  bundleId: 'org.vantu.universal',
  appVersion: '1.0',
}));
jest.mock('@/backend/firebase/eventSink', () => ({sendToSink: jest.fn(async () => {})}));

/** The channels that the push service got since the last look. */
function sentChannels() {
  const records = jest.mocked(sendToSink).mock.calls.flat();
  jest.mocked(sendToSink).mockClear();
  return records.map(({params}) => params?.source);
}

it('sends the channel once the push service has started, and again for a new learner', () => {
  reportAcquisitionSourceFromDeepLink(' TikTokGlobal_INT ');
  expect(sentChannels()).toEqual([]);

  store.dispatch(uiActions.setIsOneSignalInitialized(true));
  flushPendingAcquisitionSourceTag();
  reportAcquisitionSourceFromDeepLink('tiktok');
  expect(sentChannels()).toEqual(['tiktok']);
  resendAcquisitionSourceTag();
  expect(sentChannels()).toEqual(['tiktok']);
});

it.each([
  [{is_first_launch: 'true', af_status: 'Organic', media_source: 'meta'}, ['organic']],
  [{is_first_launch: true, media_source: 'meta'}, ['facebook']],
  [{is_first_launch: true, media_source: 'snapchat_int'}, []],
  [{is_first_launch: false, media_source: 'google'}, []],
])('the install %j gives the channels %j', (installData, channels) => {
  reportAcquisitionSourceFromInstallConversion(installData);
  expect(sentChannels()).toEqual(channels);
});

it('does not take an organic link for a channel', () => {
  reportAcquisitionSourceFromDeepLink('organic');
  expect(sentChannels()).toEqual([]);
});
