import type {RootState} from '../rootReducer';
import type {LanguageCourse} from '../slices/global';

const NO_COURSE: LanguageCourse = {};

/** The course of the target language; an empty record until both are known. */
export const selectTargetLanguageData = ({auth, global}: RootState): LanguageCourse =>
  global.languageCourses?.[auth.targetLanguage] ?? NO_COURSE;

export const selectNativeLanguageData = ({auth, global}: RootState): LanguageCourse | undefined =>
  global.languageCourses?.[auth.nativeLanguage] ?? global.languageCourses?.en;

/** Whether the language pair has a unique course beside the normal one. */
export const selectUniqueCourseEligibility = ({auth, configs}: RootState): boolean =>
  configs.remoteConfigs.uniqueCourseLanguages?.includes(
    auth.nativeLanguage + auth.targetLanguage,
  ) ?? false;
