/*
 * Gathers the learner's course figures from the store, the curriculum query and the words query
 * into one object, and says how far they can be relied on. Levels and unit crowns go through
 * generateLevelData, and completion, crowns and finished lessons are read from its result. The
 * word count takes a second path: finished vocabulary lessons are picked from the same levels and
 * crowns, the words of their units are fetched, and the counts are added up. That fetch waits for
 * isReady, so the course figures settle before the words do.
 */
import {useState} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {useCurriculumQuery} from '@/curriculum/curriculumQuery';
import {FALLBACK_SOURCE} from '@/curriculum/defaultCurriculum';
import {generateLevelData} from '@/curriculum/tiles/levelData';
import {
  useGrammarAndCulturePresenceQuery,
  useIsGrammarAndCulturePresenceLoaded,
} from '@/curriculum/tiles/presenceQuery';
import {useLanguagePair} from '@/curriculum/useRecommendedLesson';
import {selectIsLanguageProgressSynced} from '@/progress/progressSyncKey';
import {useLongestStreak} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {
  selectCurrentCurriculumUnitIds,
  selectCurriculumForLanguage,
} from '@/store/selectors/curriculum';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectHasSpeakingEnabled} from '@/store/selectors/speech';
import type {Curriculum, CurriculumLevel} from '@/store/slices/curriculum';
import {type EquivalentUnitGroup, profileProgressSelectors} from '@/store/slices/profileProgress';
import {uiSelectors} from '@/store/slices/ui';
import {type CourseCompletion, resolveCourseCompletion} from './courseCompletion';
import {selectIsLearnerLoading, useVantuWrappedResync} from './resync';
import {getFinishedVocabularyLessons, sumWordsLearned} from './wordsLearned';
import {useWordsLearnedQuery} from './wordsLearnedQuery';

/** What the learner has reached in the course so far. */
export type VantuWrappedStats = {
  completion: CourseCompletion;
  crownsEarned: number;
  highestStreak: number;
  lessonsFinished: number;
  wordsLearned: number;
  /** Everything but the words is final. */
  isReady: boolean;
  /**
   * True with a count from the current request, or without a request when the figures are ready
   * and no vocabulary lesson is finished. A count held over from an earlier request leaves it
   * false.
   */
  isWordsComplete: boolean;
  isWordsError: boolean;
  retryWords: () => void;
};

const NO_LEVELS: readonly CurriculumLevel[] = [];
const NO_GROUPS: readonly EquivalentUnitGroup[] = [];

/**
 * Order counts here: levels with units [a, b] and [c] give "a,b|c", so a unit that moves to
 * another level makes a difference too.
 */
const listUnits = (curriculum: Curriculum) =>
  curriculum.levels.map(({units}) => (units ?? []).join()).join('|');

/** What was fetched reaches the store a moment later; until then the figures would be those of before. */
export const isCurriculumSettled = (stored?: Curriculum, fetched?: Curriculum): boolean =>
  !!stored &&
  !!fetched &&
  stored.source !== FALLBACK_SOURCE &&
  listUnits(stored) === listUnits(fetched);

export function useVantuWrappedStats({enabled = true, loadWords = false} = {}): VantuWrappedStats {
  const pair = useLanguagePair();
  // Hooks have to run on every render, so `enabled` changes what they are given and does not skip
  // the calls.
  const nativeLanguage = enabled ? pair.nativeLanguage : '';
  const targetLanguage = enabled ? pair.targetLanguage : '';
  const {data: fetched} = useCurriculumQuery({nativeLanguage, targetLanguage});
  const stored = useAppSelector(state =>
    selectCurriculumForLanguage(state, nativeLanguage, targetLanguage),
  );
  const unitIds = useAppSelector(selectCurrentCurriculumUnitIds);
  const course = {nativeLanguage, targetLanguage, unitIds};
  const presence = useGrammarAndCulturePresenceQuery(course);
  const isPresenceLoaded = useIsGrammarAndCulturePresenceLoaded(course);
  const isProgressSynced = useAppSelector(selectIsLanguageProgressSynced);
  const isLearnerLoading = useAppSelector(selectIsLearnerLoading);
  // Only an explicit false means offline; a state that is not known yet passes as online.
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  const isSettled = isCurriculumSettled(stored, fetched);
  useVantuWrappedResync({
    enabled,
    isCurriculumSettled: isSettled,
    isPresenceLoaded,
    isProgressSynced,
  });

  const unitCrowns = useAppSelector(profileProgressSelectors.selectUnitCrowns);
  const groups = useAppSelector(profileProgressSelectors.selectEquivalentUnitGroups);
  // With the flag off, neither the levels nor the finished lessons below are given any groups.
  const equivalentUnitGroups = useFeatureFlag('ghostCrownsEnabled') ? groups : NO_GROUPS;
  const hasSpeaking = useAppSelector(selectHasSpeakingEnabled);
  const hasWriting = useAppSelector(selectHasWriting);
  const highestStreak = useLongestStreak();
  const curriculumLevels = stored?.levels ?? NO_LEVELS;
  const levels = generateLevelData({
    curriculumLevels,
    equivalentUnitGroups,
    grammarCulturePresenceByUnit: presence,
    hasSpeaking,
    hasWriting,
    unitCrowns,
  });
  // Two curricula without levels would also match each other, so the length check keeps an empty
  // course from passing as ready.
  const isReady =
    levels.length > 0 && isSettled && isPresenceLoaded && isProgressSynced && !isLearnerLoading;

  const finished = getFinishedVocabularyLessons(curriculumLevels, unitCrowns, equivalentUnitGroups);
  const areWordsWanted = loadWords && isReady;
  const query = useWordsLearnedQuery({
    enabled: areWordsWanted,
    targetLanguage,
    unitIds: finished.map(({unitId}) => unitId),
  });
  // Placeholder data belongs to the earlier list of units, so it must not be counted against the
  // lessons finished now.
  const freshCount =
    query.data && !query.isPlaceholderData ? sumWordsLearned(finished, query.data) : undefined;
  const [lastCount, setLastCount] = useState(0);
  // Setting state while rendering makes React render again at once, and the comparison ends that.
  // With 0 held and 120 fresh, the first pass stores 120 and the second finds them equal.
  if (freshCount !== undefined && freshCount !== lastCount) setLastCount(freshCount);
  // If 120 words were known and a lesson in a new unit is finished, 120 stays on show while the
  // longer list loads. Another lesson in a unit already fetched needs no request, since its words
  // are in the data.
  const heldCount = query.isPlaceholderData && finished.length > 0 ? lastCount : 0;
  const hasWords = freshCount !== undefined;
  const isWordsComplete = hasWords || (isReady && finished.length === 0);
  const hasFailed = query.error !== null && !query.isFetching;

  return {
    completion: resolveCourseCompletion(levels),
    crownsEarned: levels.reduce((sum, {earnedCrowns}) => sum + earnedCrowns, 0),
    highestStreak,
    lessonsFinished: levels.reduce((sum, {earnedLessons}) => sum + earnedLessons, 0),
    wordsLearned: freshCount ?? heldCount,
    isReady,
    isWordsComplete,
    isWordsError: !hasWords && (hasFailed || (areWordsWanted && !isWordsComplete && isOffline)),
    // Without an error there is nothing to repeat. A fetch that is already running is left to
    // finish instead of being started over.
    retryWords() {
      if (query.error && areWordsWanted) void query.refetch({cancelRefetch: false});
    },
  };
}
