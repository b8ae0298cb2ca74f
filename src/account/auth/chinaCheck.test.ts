import {appInChinaUpdated, getIsAppInChina, resetLocalSettings} from '@/store/slices/localSettings';
import {store} from '@/store/store';
import {updateIsAppInChina} from './chinaCheck';
import {startLogout} from './logout';

const mockValues = new Map<string, string>();
let mockBundleId = 'org.vantu.universal';
jest.mock('@/platform/storage/keyValue', () => ({
  createKeyValue: () => ({
    getString: (key: string) => mockValues.get(key),
    set: (key: string, value: string) => mockValues.set(key, value),
  }),
}));
jest.mock('@/platform/addresses', () => ({
  CHINA_SERVER_IP_INFO_URL: 'https://content.test/ipInfo',
}));
jest.mock('@/platform/device/deviceInfo', () => ({
  get bundleId() {
    return mockBundleId;
  },
}));

jest.mock('./logout', () => ({startLogout: jest.fn()}));
jest.mocked(startLogout).mockReturnValue(async dispatch => {
  dispatch(resetLocalSettings());
});

const answers = (body: string | Error) => {
  globalThis.fetch = jest.fn(async () => {
    if (body instanceof Error) {
      throw body;
    }
    return new Response(body);
  });
};
const check = () => store.dispatch(updateIsAppInChina());

test('only a real journey logs the learner out', async () => {
  answers('{"country":"TH"}');
  expect(await check()).toBe(false);
  answers('{"country":"CN"}');
  expect(startLogout).not.toHaveBeenCalled();

  expect(await check()).toBe(true);
  expect(startLogout).toHaveBeenCalledTimes(1);
  expect(getIsAppInChina(store.getState())).toBe(true);

  // A failed check tells nothing new while the backend is out of reach, too.
  answers(new TypeError('offline'));
  expect(await check()).toBe(true);
  answers('<html>');
  expect(await check()).toBe(false);
  expect(getIsAppInChina(store.getState())).toBe(false);
  answers('{"country":"CN"}');
  expect(await check()).toBe(true);
  expect(startLogout).toHaveBeenCalledTimes(1);

  answers('{"country":"cn"}');
  expect(await check()).toBe(false);
  expect(startLogout).toHaveBeenCalledTimes(2);
});

test('an edition for one language asks nobody', async () => {
  mockBundleId = 'org.vantu.thai';
  answers('{"country":"CN"}');
  store.dispatch(appInChinaUpdated(true));
  expect(getIsAppInChina(store.getState())).toBe(false);
  expect(await check()).toBe(false);
  expect(fetch).not.toHaveBeenCalled();
});
