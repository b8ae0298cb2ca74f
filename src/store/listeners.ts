import {createListenerMiddleware} from '@reduxjs/toolkit';
import type {AppDispatch, RootState} from './rootReducer';

/** What features do after a change of the store; `connectModules.ts` registers it. */
export const listeners = createListenerMiddleware<RootState, AppDispatch>();

/** Hands the action on first; what features do without waiting is done before its dispatch returns. */
export const fetchMiddleware = listeners.middleware;
