import type {AppThunk} from '@/store/rootReducer';
import {updateUnitStatus} from '@/store/slices/offlineMode';
import {fetchChatbotModule} from '../dialogue-trainer/fetchChatbot';
import {fetchUnitContent} from '../download/fetchUnitContent';
import {watchCourse} from '../download/watchCourse';
import {downloadSpecificUnitContent} from '../unique-course/downloadSpecificUnitContent';
import {type CourseUnit, selectMissingUnits} from './courseUnits';

const FETCH = {
  normal: fetchUnitContent,
  unique: downloadSpecificUnitContent,
  chatbot: fetchChatbotModule,
};

/** Downloads a unit of any kind and keeps its status. Tells whether it is on the device now. */
export const downloadUnit =
  ({category, unit}: CourseUnit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameCourse = watchCourse(getState);
    dispatch(updateUnitStatus(category, unit, 'downloading'));
    await dispatch(FETCH[category](unit));
    // Another course has a table of its own.
    if (!isSameCourse()) return false;
    const isMissing = selectMissingUnits(getState()).some(
      missing => missing.category === category && missing.unit === unit,
    );
    dispatch(updateUnitStatus(category, unit, isMissing ? 'failed' : 'completed'));
    return !isMissing;
  };
