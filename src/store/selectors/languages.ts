import type {RootState} from '../rootReducer';
import {type LanguageCourse, type LanguageCourses, selectGlobalLabels} from '../slices/global';

const NO_COURSE: LanguageCourse = {};

/** The course of the target language; an empty record until both are known. */
export const selectTargetLanguageData = ({auth, global}: RootState): LanguageCourse =>
  global.languageCourses?.[auth.targetLanguage] ?? NO_COURSE;

/** Whether the course teaches to write the target language. */
export const selectHasWriting = (state: RootState): boolean =>
  selectTargetLanguageData(state).hasWriting ?? false;

/** Whether a course has to be chosen: there is none yet, or it is no longer offered. */
export const isCourseMissing = (targetLanguage: string, courses: LanguageCourses): boolean =>
  !targetLanguage || (Object.keys(courses).length > 0 && !courses[targetLanguage]);

/** What the target language is called in the learner's own; its course names it in English. */
export function selectTargetLanguageName(state: RootState): string {
  const {lang = '', langCode = ''} = selectTargetLanguageData(state);
  return selectGlobalLabels(state)[`target_txt_${langCode}`] || lang;
}

export const selectNativeLanguageData = ({auth, global}: RootState): LanguageCourse | undefined =>
  global.languageCourses?.[auth.nativeLanguage] ?? global.languageCourses?.en;

/** Whether the language pair has a unique course beside the normal one. */
export const selectUniqueCourseEligibility = ({auth, configs}: RootState): boolean =>
  configs.remoteConfigs.uniqueCourseLanguages.includes(auth.nativeLanguage + auth.targetLanguage);
