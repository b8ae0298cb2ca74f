import {wait} from '@/lib/wait';
import type {AppDispatch} from '@/store/rootReducer';

/** Starts an action and leaves the app a moment before the next one, whether or not this has ended. */
export function callAction(
  dispatch: AppDispatch,
  action: Parameters<AppDispatch>[0],
  waitMs = 250,
): Promise<void> {
  dispatch(action);
  return wait(waitMs);
}
