import {isAction, type Middleware} from '@reduxjs/toolkit';
import {GLOBAL_REDUCER_ACTION} from './actionTypes';
import type {RootState} from './rootReducer';
import {CHATBOT_REDUCER_ACTION} from './slices/chatbot';

const DELAY_MS = 150;
const DELAYED: ReadonlySet<string> = new Set([
  GLOBAL_REDUCER_ACTION.FETCH_GLOBAL_LABELS,
  GLOBAL_REDUCER_ACTION.FETCH_LANGUAGE_COURSES,
  CHATBOT_REDUCER_ACTION.FETCH_CHATBOT_LABELS,
]);

/** Holds big downloads back for a moment; dispatching one returns a function that takes it back. */
export const delayMiddleware: Middleware<object, RootState> = () => next => action => {
  if (!isAction(action) || !DELAYED.has(action.type)) {
    return next(action);
  }
  const timer = setTimeout(() => next(action), DELAY_MS);
  return () => clearTimeout(timer);
};
