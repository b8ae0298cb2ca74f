import {useDispatch, useSelector, useStore} from 'react-redux';
import type {AppDispatch, RootState} from './rootReducer';
import type {store} from './store';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useApplicationDispatch = useAppDispatch;
export const useAppSelector = useSelector.withTypes<RootState>();
/** For reading the state at the time of a call, without rendering again when it changes. */
export const useAppStore = useStore.withTypes<typeof store>();
