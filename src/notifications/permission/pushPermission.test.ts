/** @jest-environment ./jest.browser.js */
import {pushService} from '@/config/services/pushService';
import {syncPushPermissionUserProperty} from './pushPermission';

jest.mock('@/platform/platformConstant', () => ({
  ...jest.requireActual('@/platform/platformConstant'),
  isIOS: true,
}));

declare const vantuDevice: {allowNotifications(isAllowed: boolean): void};

test('an iPhone is registered for pushes as soon as they are allowed, once', async () => {
  const register = jest.spyOn(pushService, 'register');
  await syncPushPermissionUserProperty();
  expect(register).not.toHaveBeenCalled();
  vantuDevice.allowNotifications(true);
  await syncPushPermissionUserProperty();
  await syncPushPermissionUserProperty();
  expect(register).toHaveBeenCalledTimes(1);
});
