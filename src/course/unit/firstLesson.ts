import {updateUserProperties} from '@/config/analytics/logEvent';
import type {AppThunk} from '@/store/rootReducer';
import {getIsFirstLessonStarted, updateIsFirstLessonStarted} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';

/** Notes that a newcomer has begun to learn. */
export const noteFirstLessonStart = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (getIsFirstLessonStarted(state) || profileProgressSelectors.selectHaveLearntSomeUnits(state)) {
    return;
  }
  updateUserProperties({first_lesson_status: 'started'});
  dispatch(updateIsFirstLessonStarted(true));
};
