import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useShownSpan} from '@/backend/useShownSpan';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {getLessonNumberCode} from '@/content/game-content/lessonItems';
import {selectUnitCharacters} from '@/content/selectors/unitContent';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import type {GameRunnerContext} from '@/exercise/contract';
import {useEmptyWordpressLesson} from '@/games/notes/useEmptyWordpressLesson';
import {RESULT_MODE} from '@/lib/constants';
import {getFormattedCultureNoteUnitID} from '@/lib/contentIds';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {getLessonName} from '@/lib/lessonNames';
import {padToTwoDigits} from '@/lib/unitIds';
import type {LessonParams} from '@/navigation/routeParams';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {ResultScreen} from '@/result/ResultScreen';
import {useLessonMissedWords} from '@/review/quiz-sessions/useLessonMissedWords';
import {useLessonRecommendationSession} from '@/review/quiz-sessions/useLessonRecommendationSession';
import {useRandomizedIDs} from '@/review/quiz-sessions/useRandomizedIDs';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {ErrorReportModal} from '@/support/ErrorReportModal';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {RequestTimeOut} from '@/ui/sheets/RequestTimeOut';
import {useGameFactory} from '../steps/useGameFactory';
import {GameSubContainerView} from './GameSubContainerView';
import {resultModeOf} from './lessonRun';
import {OwnCourse} from './OwnCourse';
import {useContentGuard} from './useContentGuard';
import {useLessonRun} from './useLessonRun';

const FIRST_LESSON = '01';

type Session = {params: LessonParams; gameType: GameType};

/** Runs one lesson from its first step to its result. */
export function GameContainerView({params, gameType}: Session) {
  const {lesson = FIRST_LESSON} = params;
  const routeParamRecommended = params.recommended;
  const recommended = useLessonRecommendationSession({
    unit: params.unit || '',
    lesson,
    gameType,
    routeParamRecommended,
  });
  return (
    <OwnCourse>
      <LessonRunner params={params} gameType={gameType} recommended={recommended} />
    </OwnCourse>
  );
}

/** Is drawn at every tap, so all that stays the same during a lesson is found out above. */
function LessonRunner({params, gameType, recommended}: Session & {recommended: boolean}) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const {missedWordIds, preLessonTermWordIds, recordMissedWord, resetMissedWords} =
    useLessonMissedWords();
  const {run, gameRef, setStates, actions, ...runner} = useLessonRun(gameType, recordMissedWord);
  const {states, isCorrectMistakes} = run;
  const [isHiddenProgressBar, setIsHiddenProgressBar] = useState(false);
  const [isReportOpen, setReportOpen] = useState(false);

  const askedUnit = params.unit === false ? undefined : params.unit;
  const {examEngine, isEmptySession, isWaiting, ...questions} = useRandomizedIDs(
    states.currentGameIndex,
    gameType,
    askedUnit,
  );
  const unit = askedUnit ?? padToTwoDigits(questions.currentRandomizedUnitID ?? '');
  const drawnLesson = gameType !== GAME_TYPES.LESSON && questions.currentRandomizedLessonID;
  const lesson = params.lesson ?? (drawnLesson ? `0${drawnLesson}` : FIRST_LESSON);
  const lessonCode = String(getLessonNumberCode(gameType, lesson));
  const currentGameData = {gameType, lesson, lessonCode, unit};
  const unitAnalytics = useUnitAnalytics(unit, {recommended});
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const isExamReviewed = useFeatureFlag('termsToPracticeEnabled') === true;
  const characters = useAppSelector(state => Object.keys(selectUnitCharacters(state, unit)).length);
  const cultureNoteID = useCultureNoteSlug(unit, isUniqueCourse);

  const context: GameRunnerContext = {
    ...actions,
    ...questions,
    states,
    setStates,
    gameRef,
    unit,
    lesson,
    isReviewExam: gameType === GAME_TYPES.REVIEW_EXAM,
    setIsHiddenProgressBar,
    onPressErrorReportIcons: () => {
      setReportOpen(true);
      // What an earlier game has noted is no longer on the screen.
      dispatch(uiActions.updateErrorReportPhrases([]));
      gameRef.current?.onErrorIconPress?.();
    },
    commonProps: {
      currentGameData,
      id: states.currentGameKey,
      ref: gameRef,
      setNumberOfMistakes: actions.setNumberOfMistakes,
      setNumberOfWritingMistakes: actions.setNumberOfWritingMistakes,
      setResultMode: actions.setResultMode,
    },
  };
  const {currentGame, gameLength, scoredSteps, recipe} = useGameFactory(gameType, context);
  const step = isWaiting ? undefined : currentGame;
  const {noteSession} = runner;
  useEffect(
    () => noteSession({step, scoredSteps, characters, isExamReviewed}),
    [noteSession, step, scoredSteps, characters, isExamReviewed],
  );

  const {
    isEmpty,
    isRetrying,
    retry: fetchPages,
  } = useEmptyWordpressLesson(gameType, gameLength, unit);
  const hasNothingToPlay = isEmptySession || (gameLength === 0 && !isEmpty);
  const isPlayable = useContentGuard({gameType, unit, hasNothingToPlay});
  useShownSpan(VANTU_SCREENS.GameContainerView);
  useEffect(
    () => navigation.addListener('blur', () => gameRef.current?.onCovered?.()),
    [navigation, gameRef],
  );

  if (!isPlayable) return null;

  const mode = resultModeOf(run, {gameType, isPastLastStep: !isEmpty && !currentGame});
  if (mode !== RESULT_MODE.NONE) {
    return (
      <ResultScreen
        attemptId={run.attemptId}
        gameType={gameType}
        mode={mode}
        unit={unit}
        lesson={lessonCode}
        mistakes={states.numberOfMistakes}
        crowns={states.currentLives}
        correctAnswers={states.correctAnswers}
        incorrectAnswers={states.incorrectAnswers}
        missedWordIds={missedWordIds}
        preLessonTermWordIds={preLessonTermWordIds}
        dialogueAnswer={states.dialogueAnswer}
        examEngine={examEngine ?? undefined}
        recipe={recipe}
        recommended={recommended}
        isQuitCorrectMistakes={run.isQuitCorrectMistakes}
        onRetry={() => {
          dispatch(
            logEvent(AnalyticsEventName.LESSON_START, {
              is_unique_course: isUniqueCourse,
              lesson_id: Number(lessonCode),
              lesson_type: gameType,
              ...unitAnalytics,
              ...(examEngine && {exam_engine: examEngine}),
            }),
          );
          runner.retry();
          resetMissedWords();
        }}
        handleCorrectMistakes={runner.correctMistakes}
      />
    );
  }

  const isMainButtonEnabled = !!step?.mainButtonEnabled || states.isMainButtonEnabled;
  const isCheckable = step?.gameId === GAME_TYPES.FLASHCARD || !states.isAnswerChecked;
  return (
    <>
      <GameSubContainerView
        currentGameData={currentGameData}
        step={step}
        states={states}
        gameLength={gameLength}
        gameSlideDirection={run.slideDirection}
        isContinueEnabled={isMainButtonEnabled && isCheckable}
        onPressContinueButton={() => actions.onPressContinueButton()}
        isHiddenProgressBar={isHiddenProgressBar}
        setIsShowingVantuMessage={runner.setIsShowingVantuMessage}
        onCoverGame={() => gameRef.current?.onCovered?.()}
        onQuitVantuMessage={() => gameRef.current?.onStartHandler?.()}
        isCorrectMistakes={isCorrectMistakes}
        onQuitCorrectMistakes={runner.quitPass}
        isPostSignupFirstLesson={params.isPostSignupFirstLesson}
        recommended={recommended}
        cultureNoteID={cultureNoteID}
        examEngine={examEngine ?? undefined}
        recipe={recipe}
      >
        {isWaiting ? <LoadingSpinner isLoading inline backgroundColor="transparent" /> : null}
        {step?.element}
      </GameSubContainerView>
      <ErrorReportModal
        {...currentGameData}
        isVisible={isReportOpen}
        onClosePress={() => setReportOpen(false)}
        lessonName={getLessonName(lessonCode)}
        gameId={step?.gameId}
      />
      <InternetRequiredSheet />
      {isEmpty && isRetrying ? <LoadingSpinner isLoading /> : null}
      <RequestTimeOut
        isVisible={isEmpty && !isRetrying}
        onRetry={fetchPages}
        onGoBack={() => navigation.goBack()}
        onDismiss={() => {}}
      />
    </>
  );
}

function useCultureNoteSlug(unit: string, isUniqueCourse: boolean): string | undefined {
  const native = useAppSelector(selectNativeLanguage);
  const target = useAppSelector(selectTargetLanguage);
  const notes = useAppSelector(grammarAndCultureSelectors.selectCultureNote);
  return notes?.[getFormattedCultureNoteUnitID(unit, native, target, isUniqueCourse)]?.slug;
}
