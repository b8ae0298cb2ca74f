import {createSelector} from '@reduxjs/toolkit';
import {getFormattedCultureNoteUnitID} from '@/lib/contentIds';
import type {RootState} from '@/store/rootReducer';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {selectDialogueHeaders} from '@/store/slices/global';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {grammarNotesOfUnits} from './siteNotes';
import {UniqueCourseDialogHeaders} from './uniqueCourseDialogHeaders';

export const getCourseState = (state: RootState) => state.course;
export const selectTargetWords = (state: RootState) => state.course.targetWords;
export const selectTargetSentences = (state: RootState) => state.course.targetSentences;
export const selectTargetDialogues = (state: RootState) => state.course.targetDialogues;
export const selectNativeWords = (state: RootState) => state.course.nativeWords;
export const selectNativeSentences = (state: RootState) => state.course.nativeSentences;
export const selectNativeDialogues = (state: RootState) => state.course.nativeDialogues;
export const selectCourseImages = (state: RootState) => state.course.courseImages;
export const selectCourseSounds = (state: RootState) => state.course.courseSounds;
/** Two-digit ids of the units that are on the device. */
export const selectDownloadedCourses = (state: RootState) => state.course.downloadedCourse;
export const selectCourseCrowns = (state: RootState) => state.course.courseCrowns;
export const selectLearntCourse = (state: RootState) => state.course.learntCourse;
export const selectLearntCourseIDs = (state: RootState) => state.course.learntCourseIDs;
export const selectLearntCourseExamsIDs = (state: RootState) => state.course.learntCourseExamsIDs;
export const selectLearntCourseGrammarIDs = (state: RootState) =>
  state.course.learntCourseGrammarsIDs;
export const selectLearntCourseCultureNotesIDs = (state: RootState) =>
  state.course.learntCourseCultureNotesIDs;
export const selectCourseWordpressGrammars = (state: RootState) =>
  state.course.courseWordpressGrammars;
export const selectCourseWordpressCultureNotes = (state: RootState) =>
  state.course.courseWordpressCultureNote;

export const selectShapedCourseProgress = createSelector(
  [
    (state: RootState) => state.course.shapedCourseCrownsProgress,
    (state: RootState) => state.course.progressModifier,
    (state: RootState) => state.course.shapedCourseSectionProgress,
  ],
  (crowns, modifier, section) => [crowns, modifier, section] as const,
);

export const selectIsUniqueCourseModalShown = (state: RootState): boolean =>
  state.course.isUniqueCourseModalShown && selectUniqueCourseEligibility(state);

export const selectCourseExamStatus = (state: RootState): boolean =>
  state.course.learntCourseExamsIDs.length > 0 && selectUniqueCourseEligibility(state);

/** Whether anything of the unique course can be reviewed. */
export const selectCourseLearnedStatus = (state: RootState): boolean => {
  const {learntCourseIDs, learntCourseGrammarsIDs, learntCourseCultureNotesIDs} = state.course;
  const learnt = [learntCourseIDs, learntCourseGrammarsIDs, learntCourseCultureNotesIDs];
  return selectUniqueCourseEligibility(state) && learnt.some(ids => ids.length > 0);
};

export const selectLearntCultureNoteContent = createSelector(
  [
    selectLearntCourseCultureNotesIDs,
    grammarAndCultureSelectors.selectCultureTitles,
    selectNativeLanguage,
    selectTargetLanguage,
  ],
  (units, titles, native, target) =>
    units.flatMap(
      unit => titles?.[getFormattedCultureNoteUnitID(unit, native, target, true)] ?? [],
    ),
);

export const selectLearntGrammarContent = createSelector(
  [selectLearntCourseGrammarIDs, grammarAndCultureSelectors.selectGrammarTitles],
  (units, titles) => grammarNotesOfUnits(units, titles, {isUniqueCourse: true}),
);

/** By "h", unit and lesson ("h0101"); a unique course's keys hold the language pair, too. */
export const selectNativeDialogHeader = (state: RootState, isUniqueCourse = false) =>
  isUniqueCourse ? UniqueCourseDialogHeaders : selectDialogueHeaders(state);
