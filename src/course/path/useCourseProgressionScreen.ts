/*
 * Gathers the state and handlers of the Learn tab and returns them as one flat object. Data runs
 * one way: the language pair gives the course, the recommendation and the stored choice give the
 * level, and the level gives the units, which then receive their islands and press handlers. A
 * press comes back either as a chosen lesson to confirm or as a question about skipping, and both
 * end in the same function that starts a lesson. Deep links use that function and the same level
 * change as the sheets, so they go through the same steps.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {logEvent, logScreenViewEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {useCurriculumQuery} from '@/curriculum/curriculumQuery';
import {selectPathLevels} from '@/curriculum/pathLevels';
import {findRecommendedLesson} from '@/curriculum/recommendedLesson';
import {applyGrammarCulturePresenceToUnits} from '@/curriculum/tiles/grammarCulturePresence';
import {generateLevelData} from '@/curriculum/tiles/levelData';
import {
  useGrammarAndCulturePresenceQuery,
  useIsGrammarAndCulturePresenceFetched,
} from '@/curriculum/tiles/presenceQuery';
import {selectCurriculumUnitData} from '@/curriculum/tiles/selectUnitData';
import {attachOnPressToUnits, type LessonSelection} from '@/curriculum/tiles/tilePresses';
import {useLanguagePair, useRecommendedLessonId} from '@/curriculum/useRecommendedLesson';
import {useLessonRecipesQuery} from '@/lesson/recipes/useLessonRecipesQuery';
import {GAME_TYPE_AI_TUTOR, GAME_TYPES} from '@/lib/gameTypes';
import {MainTabBarScreen} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  selectCurrentCurriculumUnitIds,
  selectCurriculumLoading,
} from '@/store/selectors/curriculum';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectIsSpeakingOffered} from '@/store/selectors/speech';
import {selectCurrentUserID} from '@/store/slices/auth';
import {
  buildCurriculumKey,
  curriculumActions,
  curriculumSelectors,
} from '@/store/slices/curriculum';
import {type EquivalentUnitGroup, profileProgressSelectors} from '@/store/slices/profileProgress';
import {uiSelectors} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';
import {useAITutorPathNode} from './useAITutorPathNode';
import {useGrammarGymPathNode} from './useGrammarGymPathNode';
import {useJourneyLevelSelection} from './useJourneyLevelSelection';
import {type StartPathLesson, useLessonConfirmation} from './useLessonConfirmation';
import {useLessonNavigation} from './useLessonNavigation';
import {useLevelResumeSync} from './useLevelResumeSync';
import {useNextLessonDeepLink, useUnitDeepLink} from './usePathDeepLinks';
import {useUnitFlashcardNode} from './useUnitFlashcardNode';

/**
 * One shared array, so that the argument keeps its identity from render to render while ghost
 * crowns are off.
 */
const NO_GROUPS: EquivalentUnitGroup[] = [];

type LevelChangeSource = 'modal' | 'path' | 'deep_link';

/** Everything that the Learn tab shows and does. */
export function useCourseProgressionScreen() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const text = useText();
  const {nativeLanguage, targetLanguage} = useLanguagePair();
  // The level choice is stored under this key, so each language pair keeps its own.
  const languageKey = buildCurriculumKey(nativeLanguage, targetLanguage);

  const {isPending: isCurriculumPending} = useCurriculumQuery({nativeLanguage, targetLanguage});
  const isCurriculumLoading = useAppSelector(selectCurriculumLoading);
  useLessonRecipesQuery();

  // Of a known learner it brings no progress, and it comes with every return of the internet.
  const isFetchingUserData = useAppSelector(
    state =>
      uiSelectors.selectIsFetchingUserData(state) &&
      state.ui.knownLearnerID !== selectCurrentUserID(state),
  );
  const isHydratingProgress = useAppSelector(
    profileProgressSelectors.selectIsHydratingLanguageProgress,
  );
  // Offline the wait for the learner's document goes on for half a minute, and nothing comes of it.
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  // Reachability that is not yet known counts as online, since only an explicit false means
  // offline. A new learner being fetched online is hydrating; the same learner offline is not,
  // unless language progress is being hydrated.
  const isHydrating = (isFetchingUserData && !isOffline) || isHydratingProgress;
  const unitIds = useAppSelector(selectCurrentCurriculumUnitIds);
  const course = {nativeLanguage, targetLanguage, unitIds};
  const presence = useGrammarAndCulturePresenceQuery(course);
  const isPresenceFetched = useIsGrammarAndCulturePresenceFetched(course);

  // The level.
  const curriculumLevels = useAppSelector(state =>
    selectPathLevels(state, nativeLanguage, targetLanguage),
  );
  const recommendation = useRecommendedLessonId();
  const {isGlobalRecommendation, recommendedLessonId} = recommendation;
  // Must come before the resume sync, which takes storedLevelIndex from its result. The units
  // below follow selectedLevelIndex instead.
  const level = useJourneyLevelSelection({
    ...recommendation,
    curriculumLevels,
    isHydrating,
    languageKey,
    persistedLevelId: useAppSelector(state =>
      curriculumSelectors.selectSelectedLevelId(state, languageKey),
    ),
  });
  const {selectedLevelId, selectedLevelIndex, selectedLevelUnitIds, storedLevelIndex} = level;
  // The level remembered here as just finished decides further down whether the path scrolls to
  // its end.
  const {justFinishedLevelIndex} = useLevelResumeSync({
    ...recommendation,
    curriculumLevels,
    isHydrating,
    languageKey,
    storedLevelIndex,
  });
  const [isLevelModalOpen, setIsLevelModalOpen] = useState(false);

  // The one way to change the level by hand or by link. The event's from_level is still the old
  // level although the store has been updated by then, because selectedLevelId belongs to the
  // render in which this function was made.
  function changeLevel(levelId: string, source: LevelChangeSource) {
    level.onLevelSelected(levelId);
    dispatch(curriculumActions.setSelectedLevelId({languageKey, levelId}));
    dispatch(
      logEvent(AnalyticsEventName.CHANGE_LEVEL, {
        from_level: selectedLevelId,
        skip_confirmation_shown: false,
        source,
        to_level: levelId,
      }),
    );
    updateUserProperties({selected_language_level: levelId});
  }

  // Its units.
  const withGhostCrowns = useFeatureFlag('ghostCrownsEnabled');
  const withFlashcardNode = useFeatureFlag('flashcardNodeEnabled');
  const hasSpeaking = useAppSelector(selectIsSpeakingOffered);
  const hasWriting = useAppSelector(selectHasWriting);
  const unitCrowns = useAppSelector(profileProgressSelectors.selectUnitCrowns);
  const equivalentUnitGroups = useAppSelector(profileProgressSelectors.selectEquivalentUnitGroups);
  // Holds the units of the selected level only, so indexes into it are positions within that level
  // and not within the course.
  const curriculumDisplayUnits = useAppSelector(state =>
    selectCurriculumUnitData(
      state,
      nativeLanguage,
      targetLanguage,
      selectedLevelIndex,
      withGhostCrowns,
      withFlashcardNode,
    ),
  );

  // A tap on a tile: a notice, a question, or the lesson's own sheet.
  const [skipLesson, setSkipLesson] = useState<LessonSelection | null>(null);
  const [isGhostCrownsModalOpen, setIsGhostCrownsModalOpen] = useState(false);
  const lessonNavigation = useLessonNavigation();
  const {hasDeckFor, openForUnit, isEmptyNoticeOpen, dismissEmptyNotice} = useUnitFlashcardNode();
  const {attachAITutorNodes, isTutorStarting, startAITutorForUnit} = useAITutorPathNode();
  const {attachGrammarGymNodes, startGrammarGymForUnit} = useGrammarGymPathNode();

  // Flashcards, tutor and grammar gym have starts of their own that need just the unit; any other
  // game type goes to the lesson navigation. Confirmed lessons, skipped-to lessons and deep links
  // all pass through here, so a new kind of island needs its branch only once.
  const onPathLessonPress: StartPathLesson = (unitId, lessonId, gameType, isRecommended) => {
    if (gameType === GAME_TYPES.FLASHCARD_REVIEW) openForUnit(unitId);
    else if (gameType === GAME_TYPE_AI_TUTOR) startAITutorForUnit(unitId);
    else if (gameType === GAME_TYPES.GRAMMAR_GYM) startGrammarGymForUnit(unitId);
    else lessonNavigation.onLessonPress(unitId, lessonId, gameType, isRecommended);
  };
  // The selecting function goes to the tiles, and the rest is spread into the returned object for
  // the confirmation sheet.
  const {onLessonSelect, ...confirmation} = useLessonConfirmation({
    onLessonPress: onPathLessonPress,
  });
  // Another course, which a link or another device may have opened, has other lessons.
  const [tappedIn, setTappedIn] = useState(languageKey);
  // Setting state during the render makes React start over before it draws the children, so a
  // sheet of the old course is not shown with the new one. The key has to be stored here, or the
  // condition would hold in each pass and the render would loop.
  if (tappedIn !== languageKey) {
    setTappedIn(languageKey);
    setSkipLesson(null);
    confirmation.onDismissLesson();
  }

  // The compiler keeps the tiles from one tap to the next only when no hook is called between these two.
  const units = applyGrammarCulturePresenceToUnits({
    cultureTitle: text('txt_culture_note'),
    curriculumDisplayUnits,
    grammarCulturePresenceByUnit: presence,
    grammarTitle: text('btt_grammar_in_this_unit'),
    selectedLevelUnitIds,
  });
  // Press handlers are attached last, so the islands added just before are among the tiles that
  // receive them.
  const displayUnits = attachOnPressToUnits({
    // True means that the press has been dealt with. A flashcard tile whose unit has no deck goes
    // straight to openForUnit, without the confirmation; one with a deck returns false and takes
    // the usual way.
    interceptTilePress({gameType, unitId}) {
      if (gameType !== GAME_TYPES.FLASHCARD_REVIEW || hasDeckFor(unitId)) return false;
      openForUnit(unitId);
      return true;
    },
    isGlobalRecommendation,
    onLessonSelect,
    // Keeps the lesson until the learner answers; its presence is what opens the question.
    onRequestSkipLesson(lesson) {
      setSkipLesson(lesson);
      dispatch(logScreenViewEvent(ScreenNames.SKIP_LESSON_MODAL));
    },
    recommendedLessonId,
    selectedLevelUnitIds,
    // The gym's island stands below the tutor's.
    units: attachGrammarGymNodes(
      attachAITutorNodes(units, selectedLevelUnitIds),
      selectedLevelUnitIds,
    ),
  });

  function logSkipLessonAction(action: 'skip' | 'cancel') {
    if (!skipLesson) return;
    // Looks only among the units shown. If the recommended lesson is on another level, its fields
    // are logged as null.
    const recommended = findRecommendedLesson(
      displayUnits,
      recommendedLessonId,
      isGlobalRecommendation,
    );
    // The unit index found in the displayed units is used on selectedLevelUnitIds, so the two
    // lists must keep the same order.
    const recommendedUnitId = recommended && selectedLevelUnitIds[recommended.unitIndex];
    // Positions count from 1 across the whole course: the third unit gives 2 + 1 = 3. An id that
    // is not in the list gives -1 + 1 = 0.
    const positionOf = (unitId: string) => unitIds.indexOf(unitId) + 1;
    dispatch(
      logEvent(AnalyticsEventName.SKIP_LESSON_ACTION, {
        action,
        recommended_lesson_id: recommended ? recommended.lessonIndex + 1 : null,
        recommended_unit_id: recommendedUnitId ? positionOf(recommendedUnitId) : null,
        recommended_unit_storage_id: recommendedUnitId ? Number(recommendedUnitId) : null,
        selected_lesson_id: skipLesson.lessonId ? Number(skipLesson.lessonId) : null,
        selected_unit_id: positionOf(skipLesson.unitId),
        selected_unit_storage_id: Number(skipLesson.unitId),
      }),
    );
  }

  // What links and notifications ask for.
  const shownLevel = {
    curriculumLevels,
    isReady: !isHydrating && isPresenceFetched,
    selectedLevelIndex,
    selectedLevelUnitIds,
    selectLevel: (levelId: string) => changeLevel(levelId, 'deep_link'),
  };
  // Links wait for isReady, that is until hydration is over and the presence data has been
  // fetched, since both can still change the level or its tiles.
  useNextLessonDeepLink({
    ...shownLevel,
    ...recommendation,
    displayUnits,
    onCourseFinished: () => navigation.navigate('home', {screen: MainTabBarScreen.REVIEW_SCREEN}),
    onPathLessonPress,
  });
  const unitDeepLink = useUnitDeepLink(shownLevel);

  // The loading flag needs an empty list of levels as well, so a refetch does not replace a path
  // that is already there with the spinner.
  return {
    isLoading: (isCurriculumPending || isCurriculumLoading) && curriculumLevels.length === 0,
    displayUnits,
    levelData: generateLevelData({
      curriculumLevels,
      equivalentUnitGroups: withGhostCrowns ? equivalentUnitGroups : NO_GROUPS,
      grammarCulturePresenceByUnit: presence,
      hasSpeaking,
      hasWriting,
      selectedLevelId,
      unitCrowns,
    }),
    selectedLevelId,
    selectedLevelIndex,
    recommendedLessonId,
    noHighlightScrollTarget:
      justFinishedLevelIndex === selectedLevelIndex ? ('end' as const) : ('start' as const),
    targetLanguage,
    ...unitDeepLink,

    isLevelModalOpen,
    handleHeaderPress() {
      setIsLevelModalOpen(true);
      dispatch(logScreenViewEvent(ScreenNames.CHANGE_LEVEL_MODAL));
    },
    handleLevelPress(levelId: string) {
      // The sheet's choice is applied even if it is the level already selected, and it is logged
      // as a change too.
      changeLevel(levelId, 'modal');
      setIsLevelModalOpen(false);
    },
    handleModalClose: () => setIsLevelModalOpen(false),
    handleNextLevelPress() {
      // On the last level this reads past the end: with 3 levels and index 2, entry 3 is undefined
      // and the press does nothing.
      const next = curriculumLevels[selectedLevelIndex + 1];
      if (next) changeLevel(next.id, 'path');
    },

    isGhostCrownsModalOpen,
    handleGhostInfoPress: () => setIsGhostCrownsModalOpen(true),
    handleGhostInfoModalClose: () => setIsGhostCrownsModalOpen(false),

    ...confirmation,

    skipLesson,
    onConfirmSkipLesson() {
      if (!skipLesson) return;
      // The lesson is started directly, without the confirmation sheet, because the learner has
      // just answered a question about it.
      const {unitId, lessonId, gameType, isRecommended} = skipLesson;
      logSkipLessonAction('skip');
      onPathLessonPress(unitId, lessonId, gameType, isRecommended);
      setSkipLesson(null);
    },
    // Clears without logging; the cancel event has its own handler below.
    onDismissSkipLesson: () => setSkipLesson(null),
    logEventDismissSkipLessonModal: () => logSkipLessonAction('cancel'),

    isTutorStarting,
    isDownloadModalShown: lessonNavigation.isDownloadModalShown,
    onDownloadModalClose: () => lessonNavigation.setIsDownloadModalShown(false),
    isNoFlashcardsModalOpen: isEmptyNoticeOpen,
    onDismissNoFlashcards: dismissEmptyNotice,
  };
}
