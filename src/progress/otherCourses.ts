import {fetchChatbotProgress, fetchUnitCrowns, shapedAllLearntData} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {fetchCourseCrowns} from '@/store/slices/course';
import {type CourseRecord, courseLeft} from '@/store/slices/otherCourses';
import {profileProgressActions} from '@/store/slices/profileProgress';
import {favoriteWordsFetched, withoutTexts} from '@/store/slices/saveToFavorite';
import {recountCrowns} from './unitProgress';

const NOTHING: CourseRecord = {
  unitCrowns: {},
  chatbotProgress: [],
  lastCompletedLesson: null,
  courseCrowns: {},
  savedWords: [],
};

/** Puts away what the learner has in the present course. */
export const leaveCourse = (): AppThunk => (dispatch, getState) => {
  const {auth, course, profileProgress, saveToFavorite} = getState();
  const {unitCrowns, chatbotProgress, lastCompletedLesson} = profileProgress;
  const {courseCrowns} = course;
  const savedWords = Object.keys(saveToFavorite.favoriteWords);
  dispatch(
    courseLeft({
      language: auth.targetLanguage,
      record: {unitCrowns, chatbotProgress, lastCompletedLesson, courseCrowns, savedWords},
    }),
  );
};

/** Brings back what the learner had when they left the course that is now theirs again. */
export const returnToCourse = (): AppThunk => (dispatch, getState) => {
  const {auth, otherCourses} = getState();
  const record = otherCourses[auth.targetLanguage] ?? NOTHING;
  dispatch(fetchUnitCrowns(record.unitCrowns, true));
  dispatch(fetchChatbotProgress(record.chatbotProgress));
  dispatch(profileProgressActions.setLastCompletedLesson(record.lastCompletedLesson));
  dispatch(fetchCourseCrowns(record.courseCrowns));
  dispatch(favoriteWordsFetched(withoutTexts(record.savedWords)));
  dispatch(shapedAllLearntData());
  dispatch(recountCrowns());
};
