import {useMemo} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {useText} from '@/ui/texts/useLabels';
import {type LessonId, type LessonPosition, toLessonId} from './lessonPosition';
import {selectPathLevels, selectPathUnitIds} from './pathLevels';
import {
  findLevelOfUnit,
  findRecommendedLesson,
  type Recommendation,
  useGlobalRecommendation,
} from './recommendedLesson';
import {
  applyGrammarCulturePresenceToUnits,
  type GrammarCulturePresenceByUnit,
} from './tiles/grammarCulturePresence';
import type {DisplayUnit} from './tiles/pathTiles';
import {useGrammarAndCulturePresenceQuery} from './tiles/presenceQuery';
import {selectCurriculumUnitData} from './tiles/selectUnitData';

/** The languages of the learner's course; empty until they are chosen. */
export function useLanguagePair() {
  const nativeLanguage = useAppSelector(selectNativeLanguage) ?? '';
  const targetLanguage = useAppSelector(selectTargetLanguage) ?? '';
  return {nativeLanguage, targetLanguage};
}

export const useIsAnchorFlagEnabled = () => useFeatureFlag('lastCompletedLessonAnchorEnabled');

/** The lesson finished last, where the recommendation goes on from it. */
export function useLastCompletedLessonAnchor(): LessonId | null {
  const isEnabled = useIsAnchorFlagEnabled();
  const lastCompletedLesson = useAppSelector(profileProgressSelectors.selectLastCompletedLesson);
  return isEnabled ? lastCompletedLesson : null;
}

const NO_UNITS: DisplayUnit[] = [];

/** A level's units with the tiles that they really have, without ghost crowns. */
function useFilteredLevelUnits(levelIndex: number, presence: GrammarCulturePresenceByUnit) {
  const {nativeLanguage, targetLanguage} = useLanguagePair();
  const text = useText();
  const units = useAppSelector(state =>
    levelIndex < 0
      ? NO_UNITS
      : selectCurriculumUnitData(state, nativeLanguage, targetLanguage, levelIndex),
  );
  const levelUnitIds = useAppSelector(
    state => selectPathLevels(state, nativeLanguage, targetLanguage)[levelIndex]?.units,
  );
  return applyGrammarCulturePresenceToUnits({
    cultureTitle: text('txt_culture_note'),
    curriculumDisplayUnits: units,
    grammarCulturePresenceByUnit: presence,
    grammarTitle: text('btt_grammar_in_this_unit'),
    selectedLevelUnitIds: levelUnitIds ?? [],
  });
}

/**
 * The lesson to take next. Without the anchor it is looked for in one level: the one that holds the
 * given unit.
 */
export function useRecommendedLessonId(unitId?: string): Recommendation & {hasCurriculum: boolean} {
  const {nativeLanguage, targetLanguage} = useLanguagePair();
  const isAnchorFlagEnabled = useIsAnchorFlagEnabled();
  const anchor = useLastCompletedLessonAnchor();
  const unitCrowns = useAppSelector(profileProgressSelectors.selectUnitCrowns);
  const curriculumLevels = useAppSelector((state: RootState) =>
    selectPathLevels(state, nativeLanguage, targetLanguage),
  );
  const allUnitIdsInOrder = useAppSelector((state: RootState) =>
    selectPathUnitIds(state, nativeLanguage, targetLanguage),
  );
  const unitIds = useAppSelector(selectCurrentCurriculumUnitIds);
  const presence = useGrammarAndCulturePresenceQuery({nativeLanguage, targetLanguage, unitIds});

  const unit = isAnchorFlagEnabled ? anchor?.unit : unitId;
  const levelUnits = useFilteredLevelUnits(
    unit ? findLevelOfUnit(curriculumLevels, unit) : -1,
    presence,
  );
  const hasCurriculum = curriculumLevels.length > 0;
  const recommendation = useGlobalRecommendation({
    allUnitIdsInOrder,
    curriculumLevels,
    filteredAnchorLevelUnits: levelUnits,
    isAnchorFlagEnabled,
    lastCompletedLesson: anchor,
    unitCrowns,
  });
  const recommendedLessonId = isAnchorFlagEnabled
    ? recommendation.recommendedLessonId
    : (toLessonId(levelUnits, findRecommendedLesson(levelUnits)) ?? null);
  return {...recommendation, recommendedLessonId, hasCurriculum};
}

/** The tile to highlight among the units that the path shows. */
export function useRecommendedLesson({
  displayUnits,
  recommendedLessonId = null,
  isGlobalRecommendation = false,
}: {
  displayUnits: DisplayUnit[];
  recommendedLessonId?: LessonId | null;
  isGlobalRecommendation?: boolean;
}): {recommendedLesson: LessonPosition | undefined} {
  const recommendedLesson = useMemo(
    () => findRecommendedLesson(displayUnits, recommendedLessonId, isGlobalRecommendation),
    [displayUnits, recommendedLessonId, isGlobalRecommendation],
  );
  return {recommendedLesson};
}
