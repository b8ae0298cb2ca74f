import {getCurrentWeekNumber} from '@/lib/dates';
import type {AppThunk} from '@/store/rootReducer';
import {selectTargetLanguage} from '@/store/slices/auth';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {writeToBackend} from './backendWrite';

/** A new week starts with an empty graph, here and on the backend. */
export const updateWeekNumberAction =
  (weekNumber: number, language: string): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setWeekNumber(weekNumber));
    if (language) {
      dispatch(writeToBackend(({progress}) => progress.updateWeekNumber(language, weekNumber)));
    }
  };

export const rollOverWeekIfNeeded = (): AppThunk => (dispatch, getState) => {
  const weekNumber = getCurrentWeekNumber();
  if (getState().userPreference.weekNumber === weekNumber) return;
  dispatch(updateWeekNumberAction(weekNumber, selectTargetLanguage(getState())));
};
