import {createSelector} from '@reduxjs/toolkit';
import {selectUnitLabels} from '@/curriculum/tiles/selectUnitData';
import {type CurriculumUnitId, normalizeUnitId} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import type {AITutorLesson, AITutorLessonListEntry} from '@/store/slices/aiTutor';
import {selectTargetLanguage} from '@/store/slices/auth';
import {type EquivalentUnitGroup, profileProgressSelectors} from '@/store/slices/profileProgress';
import {isNewSchemeAITutorLessonId} from './lessonIds';
import {buildAITutorLessonListData} from './lessonListData';

/** The unit of the learner's course that a lesson belongs to. */
type ResolvedUnit = {
  unitId: CurriculumUnitId;
  /** The unit's place in the course, from 1. */
  unitNumber: number;
};

/** The tutor lesson that the course path offers for a unit. */
export type AITutorPathNode = {
  isCompleted: boolean;
  lessonId: string;
  title: string;
  unitNumber: number;
};

const NO_ENTRIES: AITutorLessonListEntry[] = [];

/** The tutor's index writes ids padded, unpadded and as numbers. */
export const normaliseUnitId = (unitId: string | number): CurriculumUnitId =>
  normalizeUnitId(String(unitId));

/** A unit that the course no longer has stands for its equivalent, if there is exactly one. */
export function resolveAITutorUnitId(
  storageUnitId: string | undefined,
  unitIds: readonly CurriculumUnitId[],
  groups: readonly EquivalentUnitGroup[] = [],
): CurriculumUnitId | null {
  if (!storageUnitId) return null;
  const unitId = normaliseUnitId(storageUnitId);
  if (unitIds.includes(unitId)) return unitId;
  const equivalents = groups
    .map(group => group.unitIds.map(normaliseUnitId))
    .filter(members => members.includes(unitId))
    .flat();
  const [only = null, ...others] = new Set(equivalents.filter(id => unitIds.includes(id)));
  return others.length === 0 ? only : null;
}

/** Of every language. */
export const selectAITutorLessons = (state: RootState) => state.aiTutor.lessons;
export const selectCompletedAITutorLessons = (state: RootState) => state.aiTutor.completedLessons;
export const selectDownloadedAITutorLessons = (state: RootState) => state.aiTutor.downloadedLessons;
export const selectIsAITutorLessonsLoading = (state: RootState) => state.aiTutor.isFetchingLessons;
export const selectHasCompletedAITutorOnboarding = (state: RootState) =>
  state.aiTutor.hasCompletedOnboarding;
export const selectCurrentAITutorSession = (state: RootState) => state.aiTutor.currentSession;

const selectStoredEntries = (state: RootState): AITutorLessonListEntry[] | undefined =>
  state.aiTutor.lessonListByLanguage[selectTargetLanguage(state)];
export const selectAITutorLessonEntries = (state: RootState) =>
  selectStoredEntries(state) ?? NO_ENTRIES;

/** The ids of the target language's lessons in their order. */
export const selectAITutorLessonList = createSelector([selectAITutorLessonEntries], entries =>
  entries.map(({id}) => id),
);

/** A lesson on the device; null also for one that the target language's list does not name. */
export const selectAITutorLesson =
  (lessonId: string | undefined) =>
  (state: RootState): AITutorLesson | null => {
    const entries = selectStoredEntries(state);
    if (entries && !entries.some(({id}) => id === lessonId)) return null;
    return selectAITutorLessons(state).find(lesson => lesson.lessonId === lessonId) ?? null;
  };

export const selectNormalisedCurriculumUnitIds = createSelector(
  [selectCurrentCurriculumUnitIds],
  unitIds => unitIds.map(normaliseUnitId),
);

/** By lesson id, in the order of the index. Older lessons name no unit and are left out. */
export const selectAITutorResolvedUnits = createSelector(
  [
    selectAITutorLessonEntries,
    selectNormalisedCurriculumUnitIds,
    profileProgressSelectors.selectEquivalentUnitGroups,
  ],
  (entries, unitIds, groups) => {
    const units = new Map<string, ResolvedUnit>();
    for (const {id, unitStorageId} of entries) {
      if (!isNewSchemeAITutorLessonId(id)) continue;
      const unitId = resolveAITutorUnitId(unitStorageId, unitIds, groups);
      if (unitId) units.set(id, {unitId, unitNumber: unitIds.indexOf(unitId) + 1});
    }
    return units;
  },
);

export const selectAITutorLessonUnit =
  (lessonId: string | undefined) =>
  (state: RootState): ResolvedUnit | null =>
    selectAITutorResolvedUnits(state).get(lessonId ?? '') ?? null;

/** The place in the course, from 1, of the lesson's unit. */
export const selectAITutorLessonUnitNumber =
  (lessonId: string | undefined) =>
  (state: RootState): number | undefined =>
    selectAITutorLessonUnit(lessonId)(state)?.unitNumber;

/** For each unit the first of its lessons that is on the device. */
export const selectAITutorPathNodesByUnitId = createSelector(
  [selectAITutorResolvedUnits, selectAITutorLessons, selectCompletedAITutorLessons],
  (units, lessons, completed) => {
    const nodes: Record<string, AITutorPathNode> = {};
    for (const [lessonId, {unitId, unitNumber}] of units) {
      const lesson = lessons.find(stored => stored.lessonId === lessonId);
      if (!lesson) continue;
      const isCompleted = completed.includes(lessonId);
      nodes[unitId] ??= {isCompleted, lessonId, title: lesson.content.title ?? '', unitNumber};
    }
    return nodes;
  },
);

/** The lessons under the headings of their units. */
export const selectAITutorLessonListData = createSelector(
  [selectAITutorLessonList, selectAITutorLessons, selectAITutorResolvedUnits, selectUnitLabels],
  (lessonIds, lessons, units, unitLabels) =>
    buildAITutorLessonListData(lessonIds, lessons, lessonId => {
      const unit = units.get(lessonId);
      return unit && unitLabels[unit.unitId];
    }),
);
