import {useSyncExternalStore} from 'react';
import {getIsSdkReady, subscribeSdkReady} from './lifecycle';

/** Whether the signed-in learner's client can be used. */
export const useIsSdkReady = (): boolean => useSyncExternalStore(subscribeSdkReady, getIsSdkReady);
