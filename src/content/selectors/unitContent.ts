import {createSelector} from '@reduxjs/toolkit';
import {unitImages} from '@/images/unitImages';
import type {RootState} from '@/store/rootReducer';
import type {UnitContentMap} from '@/store/slices/contentData';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {offlineContentSelectors} from '@/store/slices/offlineContent';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {type CharacterRecord, type LessonContentList, readLessons, readTable} from './contentItems';
import {selectShapedCourseProgress} from './uniqueCourse';

// Units are named by their two-digit id, "01". A unit without content gives an empty list or table.

type Maps = RootState['contentData'];
type CourseMaps = RootState['course'];
type MapName<State> = {
  [Name in keyof State]: State[Name] extends UnitContentMap ? Name : never;
}[keyof State];

const table =
  <Entry>(map: MapName<Maps>) =>
  ({contentData}: RootState, unit: string) =>
    readTable(contentData[map][unit]?.content) as Record<string, Entry>;

/** Numbers in digits with their words, "5": "five". */
export const selectWrittenNumbers = table<unknown>('writtenNumbers');
export const selectLocaleWrittenNumbers = table<unknown>('localeWrittenNumbers');
export const selectUnitCharacters = table<CharacterRecord>('characters');

export const getDownloadedUnits = offlineContentSelectors.selectDownloadedUnits;
export const selectRestrictedUnits = offlineContentSelectors.selectRestrictedUnits;

type SelectLessons = (state: RootState, unit: string) => LessonContentList;

const lessons =
  (map: MapName<Maps>): SelectLessons =>
  ({contentData}, unit) =>
    readLessons(contentData[map][unit]?.content);

export const selectTargetUnitWords = lessons('targetWords');
export const selectLocaleUnitWords = lessons('localeWords');
export const selectTargetUnitSentences = lessons('targetSentences');
export const selectLocaleUnitSentences = lessons('localeSentences');
export const selectTargetUnitDialogues = lessons('targetDialogues');
export const selectNativeUnitDialogues = lessons('localeDialogues');

/** The same from the unique course when the flag is set. */
const orOfCourse =
  (selectLessons: SelectLessons, courseMap: MapName<CourseMaps>) =>
  (state: RootState, unit: string, isUniqueCourse?: boolean): LessonContentList =>
    isUniqueCourse
      ? readLessons(state.course[courseMap][unit]?.content)
      : selectLessons(state, unit);

export const selectSpecificTargetWords = orOfCourse(selectTargetUnitWords, 'targetWords');
export const selectSpecificNativeWords = orOfCourse(selectLocaleUnitWords, 'nativeWords');
export const selectSpecificTargetSentences = orOfCourse(
  selectTargetUnitSentences,
  'targetSentences',
);
export const selectSpecificNativeSentences = orOfCourse(
  selectLocaleUnitSentences,
  'nativeSentences',
);
export const selectSpecificTargetDialogues = orOfCourse(
  selectTargetUnitDialogues,
  'targetDialogues',
);
export const selectSpecificNativeDialogues = orOfCourse(
  selectNativeUnitDialogues,
  'nativeDialogues',
);

const NO_PICTURES: Record<string, string> = {};

/**
 * Pictures by the content id of their word: those of the app, or the paths of a unique course's in
 * the document directory.
 */
export function selectSpecificUnitImage(
  {course}: RootState,
  unit: string,
  isUniqueCourse?: boolean,
): Readonly<Record<string, string | number>> {
  if (!isUniqueCourse) return unitImages;
  const pictures = course.courseImages[unit]?.content as Record<string, typeof NO_PICTURES>;
  return pictures?.[unit] ?? NO_PICTURES;
}

/** The words and sentences of a unit in both languages, with their pictures; a new object each time. */
export const selectUnitPhrases = (state: RootState, unit: string, isUniqueCourse?: boolean) => ({
  targetWords: selectSpecificTargetWords(state, unit, isUniqueCourse),
  nativeWords: selectSpecificNativeWords(state, unit, isUniqueCourse),
  targetSentences: selectSpecificTargetSentences(state, unit, isUniqueCourse),
  nativeSentences: selectSpecificNativeSentences(state, unit, isUniqueCourse),
  pictures: selectSpecificUnitImage(state, unit, isUniqueCourse),
});

/** Crowns by unit and lesson code. */
export const selectShapedContent = (
  {course, profileProgress}: RootState,
  isUniqueCourse = false,
) => (isUniqueCourse ? course.courseCrowns : profileProgress.unitCrowns);

const selectNormalProgress = createSelector(
  [
    profileProgressSelectors.selectUnitProgressOnly,
    (state: RootState) => state.profile.progressModifier,
  ],
  (unitProgress, modifier) => [unitProgress, modifier] as const,
);

/** The crowns of each unit that count towards its completion, and how many complete a unit. */
export const selectShapedContentProgress = (state: RootState, isUniqueCourse = false) =>
  isUniqueCourse ? selectShapedCourseProgress(state) : selectNormalProgress(state);

/** Pages by lesson key; null before any was fetched. */
export const selectWordpressGrammars = (state: RootState, isUniqueCourse = false) =>
  isUniqueCourse
    ? state.course.courseWordpressGrammars
    : grammarAndCultureSelectors.selectSiteGrammar(state);

export const selectWordpressCultureNotes = (state: RootState, isUniqueCourse = false) =>
  isUniqueCourse
    ? state.course.courseWordpressCultureNote
    : grammarAndCultureSelectors.selectCultureNote(state);
