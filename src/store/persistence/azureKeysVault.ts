import type {Store} from '@reduxjs/toolkit';
import {secureStorage} from '@/platform/storage/secureStorage';
import type {RootState} from '../rootReducer';
import {type AzureKeys, STORAGE_INITIAL_STATE, selectAzureService} from '../slices/storage';
import type {Tree} from './storedValues';

// The credentials of the speech service outlive the app only where the device encrypts them.

const KEY = 'azureKeys';

let kept = STORAGE_INITIAL_STATE.azure;

/** Gives the part of the tree that the plain storage lacks. */
export async function loadAzureKeys(): Promise<Tree> {
  const text = await secureStorage.get(KEY);
  if (!text) return {};
  kept = JSON.parse(text) as AzureKeys;
  return {storage: {azure: kept}};
}

export function keepAzureKeys(
  store: Pick<Store<RootState>, 'getState' | 'subscribe'>,
  onError: (error: unknown) => void,
): void {
  const save = () => {
    const keys = selectAzureService(store.getState());
    if (keys === kept) return;
    kept = keys;
    secureStorage.set(KEY, JSON.stringify(keys)).catch(onError);
  };
  save();
  store.subscribe(save);
}
