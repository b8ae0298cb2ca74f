import {createAction, createReducer} from '@reduxjs/toolkit';
import {clearUserData, clearUserProfile} from '../learnerActions';
import type {ProfileProgressState, UnitCrowns} from './profileProgress';

/** What a learner has in one course. All else follows from it. */
export type CourseRecord = Pick<
  ProfileProgressState,
  'unitCrowns' | 'chatbotProgress' | 'lastCompletedLesson'
> & {
  /** Of the unique course. */
  courseCrowns: UnitCrowns;
  savedWords: string[];
};

/** By target language, the courses that somebody without an account has left: no backend knows of them. */
type OtherCoursesState = Record<string, CourseRecord>;

export const OTHER_COURSES_INITIAL_STATE: OtherCoursesState = {};

export const courseLeft = createAction<{language: string; record: CourseRecord}>('course_left');

export const otherCoursesReducer = createReducer(OTHER_COURSES_INITIAL_STATE, on => {
  on.addCase(courseLeft, (state, {payload: {language, record}}) => {
    state[language] = record;
  });
  on.addCase(clearUserData, () => OTHER_COURSES_INITIAL_STATE);
  on.addCase(clearUserProfile, () => OTHER_COURSES_INITIAL_STATE);
});
