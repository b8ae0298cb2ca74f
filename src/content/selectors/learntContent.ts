import {createSelector} from '@reduxjs/toolkit';
import {getFormattedCultureNoteUnitID} from '@/lib/contentIds';
import {padToTwoDigits, padUnitId} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {
  selectCurrentCurriculum,
  selectCurrentCurriculumUnitIds,
} from '@/store/selectors/curriculum';
import {selectUniqueCourseLabels} from '@/store/selectors/labels';
import {selectGlobalLabels} from '@/store/slices/global';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {offlineContentSelectors} from '@/store/slices/offlineContent';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {grammarNotesOfUnits} from './siteNotes';
import {selectLearntCourseIDs} from './uniqueCourse';

export const getAllLearntUnits = profileProgressSelectors.selectLearntUnits;
export const getAllLearntGrammars = profileProgressSelectors.selectLearntGrammars;
export const getAllLearntGrammarIDs = profileProgressSelectors.selectLearntGrammarsIDs;
export const getAllLearntExamsIDs = profileProgressSelectors.selectLearntExamsIDs;
export const getAllLearntCultureNotes = profileProgressSelectors.selectLearntCultureNotes;
export const getAllLearntCultureNoteIDs = profileProgressSelectors.selectLearntCultureNotesIDs;
export const getDownloadedReviewVocabularies = offlineContentSelectors.selectDownloadedReviewVocab;

export const getAllLearntUnitIDs = createSelector(
  [profileProgressSelectors.selectLearntUnitIDs],
  ids => (ids ?? []).filter(id => id !== '00'),
);

const CHUNK_SIZE = 5;

export const getChunkedLearntUnitIDs = createSelector([getAllLearntUnitIDs], ids =>
  ids.length > 0 ? ids.slice(0, CHUNK_SIZE).map(padToTwoDigits) : undefined,
);

export type ReviewDialogueEntry = {id: string; title: string; unit: string};

export const getReviewDialogueData = createSelector(
  [getAllLearntUnitIDs, selectGlobalLabels],
  (ids, labels): ReviewDialogueEntry[] =>
    ids.map(id => {
      const unit = padToTwoDigits(id);
      return {id, title: labels[`units_txt_unit${unit}`] ?? '', unit};
    }),
);

export const selectLearnedUniqueCourseDialogues = createSelector(
  [selectLearntCourseIDs, selectUniqueCourseLabels],
  (ids, labels): ReviewDialogueEntry[] =>
    ids.map((id, index) => ({id, title: labels[index]?.title ?? '', unit: padToTwoDigits(id)})),
);

export const selectAllLearnedDialogues = (state: RootState, isUniqueCourse = false) =>
  isUniqueCourse ? selectLearnedUniqueCourseDialogues(state) : getReviewDialogueData(state);

const selectHasCurriculum = (state: RootState) =>
  (selectCurrentCurriculum(state)?.levels?.length ?? 0) > 0;

/** Units that left the curriculum can't be reviewed. Without a curriculum one learnt unit is enough. */
const hasLearntInCurriculum = (selectIds: (state: RootState) => string[], atLeast = 1) =>
  createSelector(
    [selectIds, selectHasCurriculum, selectCurrentCurriculumUnitIds],
    (ids = [], hasCurriculum, curriculumIds) => {
      if (!hasCurriculum) return ids.length > 0;
      const offered = new Set(curriculumIds.map(padUnitId));
      return new Set(ids.map(padUnitId).filter(id => offered.has(id))).size >= atLeast;
    },
  );

export const selectHasVisibleLearntUnitsForCurriculum = hasLearntInCurriculum(getAllLearntUnitIDs);
export const selectHasVisibleLearntGrammarForCurriculum =
  hasLearntInCurriculum(getAllLearntGrammarIDs);
export const selectHasVisibleLearntCultureForCurriculum = hasLearntInCurriculum(
  getAllLearntCultureNoteIDs,
);
/** A review exam mixes units, so one is not enough. */
export const selectHasVisibleLearntExamsForCurriculum = hasLearntInCurriculum(
  getAllLearntExamsIDs,
  2,
);

export const getAllLearntGrammarContent = createSelector(
  [getAllLearntGrammarIDs, grammarAndCultureSelectors.selectGrammarTitles],
  (units, titles) => grammarNotesOfUnits(units, titles, {isUniqueCourse: false}),
);

/** The learnt units in the order of the path; null when there is no path. */
const learntInPathOrder = (selectIds: (state: RootState) => string[]) =>
  createSelector(
    [selectIds, selectHasCurriculum, selectCurrentCurriculumUnitIds],
    (ids = [], hasCurriculum, curriculumIds) => {
      if (!hasCurriculum) return null;
      const learnt = new Set(ids.map(padUnitId));
      return curriculumIds.map(padUnitId).filter(id => learnt.has(id));
    },
  );

/** Null without a curriculum: then `getAllLearntGrammarContent` serves. */
export const getGrammarContentForCurriculumUnits = createSelector(
  [learntInPathOrder(getAllLearntGrammarIDs), grammarAndCultureSelectors.selectGrammarTitles],
  (units, titles) =>
    units?.flatMap(unit => grammarNotesOfUnits([unit], titles, {isUniqueCourse: false})) ?? null,
);

const cultureNoteKey = (unit: string) => getFormattedCultureNoteUnitID(unit, '', '', false);

export const getAllLearntCultureNoteContent = createSelector(
  [getAllLearntCultureNoteIDs, grammarAndCultureSelectors.selectCultureTitles],
  (units, titles) => (units ?? []).flatMap(unit => titles?.[cultureNoteKey(unit)] ?? []),
);

/** Null without a curriculum: then `getAllLearntCultureNoteContent` serves. */
export const getCultureNoteContentForCurriculumUnits = createSelector(
  [learntInPathOrder(getAllLearntCultureNoteIDs), grammarAndCultureSelectors.selectCultureTitles],
  (units, titles) => units?.flatMap(unit => titles?.[cultureNoteKey(unit)] ?? []) ?? null,
);
