import {secureStorage} from '@/platform/storage/secureStorage';
import {fetchAzureServiceKeysSuccess} from '../slices/storage';
import {store} from '../store';
import {keepAzureKeys, loadAzureKeys} from './azureKeysVault';

test('the keys of the speech service are there again after a start', async () => {
  const write = jest.spyOn(secureStorage, 'set');
  expect(await loadAzureKeys()).toEqual({});
  keepAzureKeys(store, console.error);
  expect(write).not.toHaveBeenCalled();
  const azure = {apiKey: 'key', region: 'north'};
  store.dispatch(fetchAzureServiceKeysSuccess(azure));
  await new Promise(resolve => setTimeout(resolve)); // the store tells of its changes later
  expect(await loadAzureKeys()).toEqual({storage: {azure}});
  expect(write).toHaveBeenCalledTimes(1);
});
