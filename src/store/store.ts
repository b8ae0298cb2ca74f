import {configureStore} from '@reduxjs/toolkit';
import {fetchMiddleware} from './listeners';
import {delayMiddleware} from './middlewares';
import {notifyOncePerTurn} from './notifyOncePerTurn';
import {rehydratable} from './persistence/startPersister';
import {rootReducer} from './rootReducer';

export type {AppDispatch, AppThunk, RootState} from './rootReducer';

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
