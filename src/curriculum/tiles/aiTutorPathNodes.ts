import {createSelector} from '@reduxjs/toolkit';
import {type CurriculumUnitId, toCurriculumUnitId} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import type {AITutorLessonListEntry} from '@/store/slices/aiTutor';
import {selectTargetLanguage} from '@/store/slices/auth';
import {type EquivalentUnitGroup, profileProgressSelectors} from '@/store/slices/profileProgress';

/** The tutor lesson that the course path offers for a unit. */
export type AITutorPathNode = {
  isCompleted: boolean;
  lessonId: string;
  title: string;
  /** The unit's place in the course, from 1. */
  unitNumber: number;
};

const NO_ENTRIES: AITutorLessonListEntry[] = [];

/** The tutor's index writes ids padded, unpadded and as numbers. */
export const normaliseUnitId = (unitId: string | number): CurriculumUnitId =>
  toCurriculumUnitId(String(unitId));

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

const selectAITutorLessons = (state: RootState) => state.aiTutor.lessons;
const selectCompletedAITutorLessons = (state: RootState) => state.aiTutor.completedLessons;
const selectAITutorLessonEntries = (state: RootState) =>
  state.aiTutor.lessonListByLanguage[selectTargetLanguage(state)] ?? NO_ENTRIES;

const selectNormalisedCurriculumUnitIds = createSelector(
  [selectCurrentCurriculumUnitIds],
  unitIds => unitIds.map(normaliseUnitId),
);

/** By lesson id, in the order of the index. Older lessons name no unit and are left out. */
const selectAITutorResolvedUnits = createSelector(
  [
    selectAITutorLessonEntries,
    selectNormalisedCurriculumUnitIds,
    profileProgressSelectors.selectEquivalentUnitGroups,
  ],
  (entries, unitIds, groups) => {
    const units = new Map<string, {unitId: CurriculumUnitId; unitNumber: number}>();
    for (const {id, unitStorageId} of entries) {
      const unitId = resolveAITutorUnitId(unitStorageId, unitIds, groups);
      if (unitId) units.set(id, {unitId, unitNumber: unitIds.indexOf(unitId) + 1});
    }
    return units;
  },
);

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
