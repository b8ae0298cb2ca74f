import {createSelector} from '@reduxjs/toolkit';
import {
  selectIncompleteLanguages,
  selectNumberOfIncompleteLanguages,
} from '@/config/remote/selectors';
import {
  GAME_CULTURE_NOTE,
  GAME_FLASHCARD_CODE,
  GAME_GRAMMAR_CODE,
  GAME_GRAMMAR_GYM_CODE,
  GAME_SPEAKING_CODE,
  GAME_WRITING_CODE,
} from '@/lib/gameTypes';
import {unitProgressUpdated, updatedUserData} from '@/store/learnerActions';
import {listeners} from '@/store/listeners';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectHasSpeakingEnabled} from '@/store/selectors/speech';
import {selectTargetLanguage} from '@/store/slices/auth';
import {shapeCourseCrowns} from '@/store/slices/course';
import {crownCount} from '@/store/slices/crownCount';
import {profileActions} from '@/store/slices/profile';
import type {SectionProgress, UnitCrowns} from '@/store/slices/profileProgress';

/** The crowns of the four vocabulary lessons and the exam. */
const BASE_CROWNS = 15;
const CROWNS_PER_LESSON = 3;
const UNITS_PER_SECTION = 10;
const SECTIONS = 5;

type CourseFeatures = {hasSpeaking: boolean; hasWriting: boolean};

/** The crowns that complete a unit. */
export const crownsPerUnit = ({hasSpeaking, hasWriting}: CourseFeatures): number =>
  BASE_CROWNS + (hasSpeaking ? CROWNS_PER_LESSON : 0) + (hasWriting ? CROWNS_PER_LESSON : 0);

/** The sum of each unit's crowns, without the lessons that complete no unit or that the course lacks. */
export function sumUnitCrowns(
  unitCrowns: UnitCrowns,
  {hasSpeaking, hasWriting}: CourseFeatures,
): Record<string, number> {
  const uncounted = new Set([
    GAME_GRAMMAR_CODE,
    GAME_CULTURE_NOTE,
    GAME_GRAMMAR_GYM_CODE,
    GAME_FLASHCARD_CODE,
  ]);
  if (!hasSpeaking) uncounted.add(GAME_SPEAKING_CODE);
  if (!hasWriting) uncounted.add(GAME_WRITING_CODE);
  return Object.fromEntries(
    Object.entries(unitCrowns).map(([unit, lessons]) => {
      const counted = Object.entries(lessons ?? {}).filter(
        ([code]) => !uncounted.has(Number(code)),
      );
      return [unit, counted.reduce((sum, [, crowns]) => sum + crownCount(crowns), 0)];
    }),
  );
}

const selectFeatures = (state: RootState): CourseFeatures => ({
  hasSpeaking: selectHasSpeakingEnabled(state),
  hasWriting: selectHasWriting(state),
});

const selectOwnCrowns = createSelector(
  [
    (state: RootState) => state.profileProgress.unitCrowns,
    selectHasSpeakingEnabled,
    selectHasWriting,
  ],
  (unitCrowns, hasSpeaking, hasWriting) => sumUnitCrowns(unitCrowns, {hasSpeaking, hasWriting}),
);

/** What the badge for every crown of a unit goes by, and the progress in the whole course. */
export const selectBadgeCrowns = (state: RootState, unit: number | string): number =>
  selectOwnCrowns(state)[unit] ?? 0;

/** How far the learner is in each part of the course. A course in the making ends in the second. */
export function measureSections(
  unitProgress: Record<string, number>,
  maxPerUnit: number,
  lastUnitOfIncomplete: number | null,
): Record<string, SectionProgress> {
  const lastUnit = lastUnitOfIncomplete ?? SECTIONS * UNITS_PER_SECTION;
  const sections = lastUnitOfIncomplete === null ? SECTIONS : 2;
  return Object.fromEntries(
    Array.from({length: sections}, (_, section) => {
      const first = section * UNITS_PER_SECTION + 1;
      const last = section === sections - 1 ? lastUnit : first + UNITS_PER_SECTION - 1;
      let earnedCrowns = 0;
      for (let unit = first; unit <= last; unit += 1) {
        earnedCrowns += Math.min(crownCount(unitProgress[unit]), maxPerUnit);
      }
      const maxCrowns = Math.max(0, last - first + 1) * maxPerUnit;
      const percentage = maxCrowns ? (earnedCrowns / maxCrowns) * 100 : 0;
      const completedPercentage = Math.round(percentage * 100) / 100;
      return [`section${section + 1}`, {completedPercentage, earnedCrowns, maxCrowns}];
    }),
  );
}

export const updateUnitProgress =
  (unitCrowns: UnitCrowns): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const features = selectFeatures(state);
    const isIncomplete = selectIncompleteLanguages(state).includes(selectTargetLanguage(state));
    const modifier = crownsPerUnit(features);
    const unitProgress = sumUnitCrowns(unitCrowns, features);
    dispatch(profileActions.setProgressModifier(modifier));
    dispatch(
      unitProgressUpdated({
        unitProgress,
        unitSectionProgress: measureSections(
          unitProgress,
          modifier,
          isIncomplete ? selectNumberOfIncompleteLanguages(state) : null,
        ),
      }),
    );
  };

/** Counts anew how far the learner is, in the usual course and the unique one. */
export const recountCrowns = (): AppThunk => (dispatch, getState) => {
  dispatch(updateUnitProgress(getState().profileProgress.unitCrowns));
  const {auth, course, global} = getState();
  dispatch(
    shapeCourseCrowns({
      courseCrowns: course.courseCrowns,
      isSpeakingEnabled: selectHasSpeakingEnabled(getState()),
      languageFeature: global.languageCourses[auth.targetLanguage],
    }),
  );
};

/** Whoever records a completed lesson finds the figures up to date right after. */
export function recountAfterLessons(): void {
  listeners.startListening({
    actionCreator: updatedUserData,
    effect(_, {dispatch}) {
      dispatch(recountCrowns());
    },
  });
}
