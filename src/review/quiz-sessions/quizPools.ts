import {createSelector, weakMapMemoize} from '@reduxjs/toolkit';
import {buildQuizPool, type QuizSlot} from '@/content/game-content/quizSlots';
import {type LessonContentList, readLessons} from '@/content/selectors/contentItems';
import {getAllLearntExamsIDs} from '@/content/selectors/learntContent';
import {selectTargetSentences, selectTargetWords} from '@/content/selectors/uniqueCourse';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {padToTwoDigits} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import type {UnitContentMap} from '@/store/slices/contentData';
import {uiSelectors} from '@/store/slices/ui';

/** The units whose exam was passed and that are on the device and still in the course. */
export function getEligibleExamUnitIds(
  learntExamUnitIds: readonly string[],
  downloadedUnitIds: readonly string[],
  curriculumUnitIds: readonly string[],
): number[] {
  const inCourse = new Set(curriculumUnitIds.map(Number));
  return learntExamUnitIds
    .filter(unit => downloadedUnitIds.includes(unit))
    .map(Number)
    .filter(unit => !inCourse.size || inCourse.has(unit));
}

/** The content of some units by their two-digit id; what can't be read is left out. */
export function parseUnitContent(
  content: UnitContentMap,
  unitIds: readonly string[],
): Record<string, LessonContentList> {
  const byUnit: Record<string, LessonContentList> = {};
  for (const unitId of unitIds) {
    const unit = padToTwoDigits(Number(unitId));
    const lessons = readLessons((content[unit] ?? content[Number(unitId)])?.content);
    if (lessons.length) byUnit[unit] = lessons;
  }
  return byUnit;
}

export const selectEligibleExamUnitIds = createSelector(
  [getAllLearntExamsIDs, getDownloadedUnits, selectCurrentCurriculumUnitIds],
  (learnt, downloaded, curriculum) =>
    getEligibleExamUnitIds(learnt ?? [], downloaded ?? [], curriculum),
);

const poolOf = weakMapMemoize(
  (
    words: UnitContentMap,
    sentences: UnitContentMap,
    units: readonly string[] | string,
    requires: 'both' | 'word',
  ): QuizSlot[] => {
    const unitIds = typeof units === 'string' ? [units] : units;
    return buildQuizPool(
      unitIds,
      parseUnitContent(words, unitIds),
      parseUnitContent(sentences, unitIds),
      {requires},
    );
  },
);

const NO_SLOTS: QuizSlot[] = [];

/** Sentences of all units whose exam was passed. */
export const selectQuickQuizPool = createSelector(
  [
    selectEligibleExamUnitIds,
    (state: RootState) => state.contentData.targetWords,
    (state: RootState) => state.contentData.targetSentences,
  ],
  (units, words, sentences) =>
    units.length ? poolOf(words, sentences, units.map(String), 'both') : NO_SLOTS,
);

const unitPool = (requires: 'both' | 'word') => (state: RootState, unit?: string) => {
  if (!unit) return NO_SLOTS;
  return uiSelectors.selectIsUniqueCourse(state)
    ? poolOf(selectTargetWords(state), selectTargetSentences(state), unit, requires)
    : poolOf(state.contentData.targetWords, state.contentData.targetSentences, unit, requires);
};

/** The words of one unit that have a sentence. */
export const selectUnitExamPool = unitPool('both');
/** All words of one unit. */
export const selectSpeakingPool = unitPool('word');
