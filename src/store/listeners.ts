import {createListenerMiddleware} from '@reduxjs/toolkit';
import type {AppDispatch, RootState} from './rootReducer';

/** What features do after a change of the store; `connectModules.ts` registers it. */
export const listeners = createListenerMiddleware<RootState, AppDispatch>();
