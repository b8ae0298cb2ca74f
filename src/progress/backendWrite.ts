import {BugTracker} from '@/backend/errors/bugTracker';
import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {sdk} from '@/backend/sdk/lifecycle';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {getIsAppInChina} from '@/store/slices/localSettings';

/** The learner's client, or nothing in China mode and while nobody is signed in. */
export const backendFor = (state: RootState): VantuDatabaseSDK | null =>
  getIsAppInChina(state) ? null : sdk;

/** Sends a change that the store already has. Nobody waits for it, and its failure undoes nothing. */
export const writeToBackend =
  (write: (client: VantuDatabaseSDK) => Promise<unknown>): AppThunk =>
  (_dispatch, getState) => {
    const client = backendFor(getState());
    if (client) write(client).catch(BugTracker.notify);
  };
