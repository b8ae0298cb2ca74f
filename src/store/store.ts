import {configureStore} from '@reduxjs/toolkit';
import {setAutoFreeze} from 'immer';
import {fetchMiddleware} from './listeners';
import {delayMiddleware} from './middlewares';
import {notifyOncePerTurn} from './notifyOncePerTurn';
import {rehydratable} from './persistence/startPersister';
import {rootReducer} from './rootReducer';

export type {AppDispatch, AppThunk, RootState} from './rootReducer';

// Freezing shows developers who changes the state directly. It walks whatever is new in the tree, at the start and at
// every action.
if (!__DEV__) setAutoFreeze(false);

// On a line of its own: written inside `configureStore`, the state's type would be lost.
const reducer = rehydratable(rootReducer);

export const store = configureStore({
  reducer,
  devTools: false,
  // The checks walk the whole tree at every action, and the tree holds the content of whole courses.
  middleware: defaults =>
    defaults({immutableCheck: false, serializableCheck: false, actionCreatorCheck: false}).concat(
      delayMiddleware,
      fetchMiddleware,
    ),
  enhancers: defaults => defaults({autoBatch: false}).concat(notifyOncePerTurn),
});
