import {isAction, type Middleware} from '@reduxjs/toolkit';
import {GLOBAL_REDUCER_ACTION, PROFILE_REDUCER_ACTION} from './actionTypes';
import type {AppDispatch, RootState} from './rootReducer';
import {selectHasSpeakingEnabled} from './selectors/speech';
import {storeServices} from './services';
import {CHATBOT_REDUCER_ACTION} from './slices/chatbot';
import {shapeCourseCrowns} from './slices/course';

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

/** What follows from an action in other slices and services, before its dispatch returns. */
export const fetchMiddleware: Middleware<object, RootState, AppDispatch> =
  ({dispatch, getState}) =>
  next =>
  action => {
    const result = next(action);
    const type = isAction(action) ? action.type : undefined;

    if (type === GLOBAL_REDUCER_ACTION.OPEN_APP_FIRST_TIME) {
      const {logOpenAppFirstEvent} = storeServices();
      return logOpenAppFirstEvent ? dispatch(logOpenAppFirstEvent()) : result;
    }
    if (type === PROFILE_REDUCER_ACTION.UPDATE_USER_DATA) {
      const {updateUnitProgress} = storeServices();
      if (updateUnitProgress) {
        dispatch(updateUnitProgress(getState().profileProgress.unitCrowns));
      }
      const {auth, course, global} = getState();
      return dispatch(
        shapeCourseCrowns({
          courseCrowns: course.courseCrowns,
          isSpeakingEnabled: selectHasSpeakingEnabled(getState()),
          languageFeature: global.languageCourses[auth.targetLanguage],
        }),
      );
    }
    return result;
  };
