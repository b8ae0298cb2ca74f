/*
 * Finds the vocabulary lessons that have earned crowns and adds up their words. The first function
 * lists the lesson codes unit by unit; the second looks up each code in the fetched words of its
 * unit.
 */
import {getLessonVocabularyCount} from '@/curriculum/lessonVocabulary';
import {resolveLessonCrowns} from '@/curriculum/tiles/lessonCrowns';
import {VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import type {CurriculumLevel} from '@/store/slices/curriculum';
import type {EquivalentUnitGroup, UnitCrowns} from '@/store/slices/profileProgress';

export type FinishedVocabulary = {unitId: string; lessonIds: string[]};
/** For each unit one map of words per lesson. */
export type WordsByUnit = Readonly<Record<string, readonly unknown[]>>;

/** The lessons with new words that the learner has finished, in the order of the course. */
export function getFinishedVocabularyLessons(
  levels: readonly CurriculumLevel[],
  unitCrowns: UnitCrowns,
  groups: readonly EquivalentUnitGroup[],
): FinishedVocabulary[] {
  const unitIds = levels.flatMap(({units}) => units ?? []);
  const displayed = new Set<string>(unitIds);
  // Units without a crowned lesson drop out, so the units left are the ones whose words are
  // needed, and an empty list means no fetch.
  return unitIds
    .map(unitId => ({
      unitId,
      lessonIds: VOCABULARY_LESSON_CODES.map(String).filter(
        code => resolveLessonCrowns(unitCrowns, groups, unitId, code, displayed).crowns > 0,
      ),
    }))
    .filter(({lessonIds}) => lessonIds.length > 0);
}

/**
 * Lessons with 8, 7 and 5 words give 20; an empty list gives 0.
 */
export const sumWordsLearned = (
  finished: readonly FinishedVocabulary[],
  wordsByUnit: WordsByUnit,
): number =>
  finished
    .flatMap(({unitId, lessonIds}) =>
      lessonIds.map(code => getLessonVocabularyCount(wordsByUnit[unitId], code)),
    )
    .reduce((sum, count) => sum + count, 0);
