import {createSelector} from '@reduxjs/toolkit';
import type {RootState} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectIsSpeakingOffered} from '@/store/selectors/speech';
import {selectGlobalLabels} from '@/store/slices/global';
import {type EquivalentUnitGroup, profileProgressSelectors} from '@/store/slices/profileProgress';
import {selectPathLevels, selectPathUnitIds} from '../pathLevels';
import {selectUnitCrownsForCourse} from './lessonCrowns';
import type {DisplayUnit} from './pathTiles';
import {buildUnitLabels, transformCurriculumToUnitData} from './unitPath';

const NO_UNITS: DisplayUnit[] = [];
const NO_GROUPS: EquivalentUnitGroup[] = [];

/** The titles of all units by curriculum id. */
export const selectUnitLabels = createSelector([selectGlobalLabels], buildUnitLabels);
const selectDisplayedUnitIds = createSelector([selectPathUnitIds], unitIds => new Set(unitIds));

/** The units of one level of the path; none for a level that does not exist. */
export const selectCurriculumUnitData: (
  state: RootState,
  native: string,
  target: string,
  levelIndex: number,
  withGhostCrowns?: boolean,
  withFlashcardNode?: boolean,
) => DisplayUnit[] = createSelector(
  [
    (state: RootState, native: string, target: string, levelIndex: number) =>
      selectPathLevels(state, native, target)[levelIndex],
    (state: RootState, native: string, target: string) =>
      selectDisplayedUnitIds(state, native, target),
    (state: RootState, native: string, target: string) =>
      selectUnitCrownsForCourse(profileProgressSelectors.selectUnitCrowns(state), native, target),
    selectGlobalLabels,
    selectUnitLabels,
    selectIsSpeakingOffered,
    selectHasWriting,
    (
      state: RootState,
      _native: string,
      _target: string,
      _level: number,
      withGhostCrowns = false,
    ) => (withGhostCrowns ? profileProgressSelectors.selectEquivalentUnitGroups(state) : NO_GROUPS),
    (
      _state: RootState,
      _native: string,
      _target: string,
      _level: number,
      _withGhostCrowns = false,
      withFlashcardNode = false,
    ) => withFlashcardNode,
  ],
  (
    level,
    displayedUnitIds,
    unitCrowns,
    globalLabels,
    unitLabels,
    hasSpeaking,
    hasWriting,
    equivalentUnitGroups,
    hasFlashcards,
  ) =>
    level
      ? transformCurriculumToUnitData({
          level,
          globalLabels,
          unitLabels,
          unitCrowns,
          equivalentUnitGroups,
          displayedUnitIds,
          options: {hasFlashcards, hasSpeaking, hasWriting},
        })
      : NO_UNITS,
);
