import {StackActions, useNavigation} from '@react-navigation/native';
import {type ReactNode, useRef, useState} from 'react';
import {View} from 'react-native';
import {logClickXCultureNote, logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useUnitAnalytics} from '@/course/curriculum/lessonStart';
import {namedImages} from '@/images/namedImages';
import {GAME_TYPES} from '@/lib/gameTypes';
import {getLessonName} from '@/lib/lessonNames';
import {useWindowSize} from '@/platform/windowSize';
import type {ExamEngine} from '@/review/quiz-sessions/examEngine';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {savedUserAuthentication} from '@/store/learnerActions';
import {selectCurrentUserData} from '@/store/slices/auth';
import {
  getIsAppInChina,
  updateIsShowQuitModal,
  updateIsShowToast,
} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {Toast} from '@/ui/feedback/Toast';
import {NavigationBar} from '@/ui/navigation/NavigationBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {GameNavigationBar} from '../chrome/GameNavigationBar';
import {HorizontalTransition, type SlideDirection} from '../chrome/HorizontalTransition';
import {QuitGameModal} from '../chrome/QuitGameModal';
import {VantuMessageOverlay} from '../chrome/VantuMessageOverlay';
import type {CurrentGameData, GameElement, GameRunnerState} from '../contract';
import {leaveLessonQuitByUser, lessonRecipeAnalytics} from '../lessonBreadcrumbs';
import type {PlayedRecipeName} from '../recipes/chooseRecipe';
import {SettingInGameModal} from '../settings/SettingInGameModal';
import {stopPlayingSound} from '../sounds/playFile';

export type GameSubContainerViewProps = {
  currentGameData: CurrentGameData;
  /** Nothing while an empty lesson waits for its pages. */
  step?: GameElement;
  states: GameRunnerState;
  gameLength: number;
  gameSlideDirection: SlideDirection;
  isContinueEnabled: boolean;
  onPressContinueButton: () => void;
  isHiddenProgressBar: boolean;
  setIsShowingVantuMessage: (isShowing: boolean) => void;
  onQuitVantuMessage: () => void;
  isCorrectMistakes: boolean;
  onQuitCorrectMistakes: () => void;
  recommended: boolean;
  cultureNoteID?: string;
  examEngine?: ExamEngine;
  recipe?: PlayedRecipeName;
  children?: ReactNode;
};

/** What stands around every step: the top bar, the main button and the way out. */
export function GameSubContainerView(props: GameSubContainerViewProps) {
  const {currentGameData, step, states, gameLength, isContinueEnabled} = props;
  const {gameType} = currentGameData;
  const {currentGameIndex, currentLives, isAnswerChecked, isShowingVantuMessage} = states;
  const dispatch = useAppDispatch();
  const text = useText();
  const {width} = useWindowSize();
  const {isAnonymous} = useAppSelector(selectCurrentUserData);
  const [isSettingsOpen, setSettingsOpen] = useState(false);
  const {openQuitSheet, closeQuitSheet, quit} = useQuit(props);
  const skip = useTrialSkip();

  const isExercise = gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const isReviewExam = gameType === GAME_TYPES.REVIEW_EXAM;
  const isGrammar = gameType === GAME_TYPES.GRAMMAR;
  const isCultureNote = gameType === GAME_TYPES.CULTURE_NOTE;
  const isTutorial = gameType === GAME_TYPES.TUTORIAL;
  const isExam = step?.isExam ?? false;
  const {tipMessage} = step ?? {};

  let topBar = null;
  if (isGrammar || isCultureNote) {
    topBar = (
      <NavigationBar
        testID={isGrammar ? 'GrammarLesson' : 'CultureNoteLesson'}
        title={text(isGrammar ? 'overView_txt_grammar' : 'txt_culture_note')}
        leftIcon={namedImages.NEW_ICON_CLOSE}
        onBackButtonPress={openQuitSheet}
        isHidePoints
        isProfileIconHidden
        isNotes
      />
    );
  } else if (!props.isHiddenProgressBar) {
    topBar = (
      <GameNavigationBar
        currentLives={currentLives}
        isExam={isExam}
        completedPercentage={gameLength ? (100 / gameLength) * currentGameIndex : 0}
        isShowCrowns={!isReviewExam && !isExercise}
        progressBarWidth={width}
        setIsSettingModalVisible={setSettingsOpen}
        isAnswerChecked={isAnswerChecked && step?.gameId !== GAME_TYPES.FLASHCARD}
        onBackButtonPress={() => {
          openQuitSheet();
          dispatch(updateIsShowToast(false));
        }}
      />
    );
  }

  return (
    <VUSafeContainerView ignoreBottomPadding testID="GameContainer">
      <Toast placement="top" />
      {topBar}
      <View style={{flex: 1, overflow: 'hidden'}}>
        <HorizontalTransition
          gameId={step?.gameId}
          gameWidth={width - 24}
          isGameModalVisible={states.isGameModalVisible}
          gameSlideDirection={props.gameSlideDirection}
          mainButtonTitle={step?.mainButtonTitle}
          isContinueEnabled={isContinueEnabled}
          continueButtonAction={props.onPressContinueButton}
          isTrialLesson={!!isAnonymous && isTutorial}
          skipButtonAction={skip}
          skipLabel={text('modal_txt_onboard_skip')}
          currentGameIndex={currentGameIndex}
          tutorialsLength={isTutorial ? gameLength : 0}
        >
          {props.children}
        </HorizontalTransition>
      </View>
      <QuitGameModal
        testID="GameQuitModal"
        isExercise={isExercise}
        isExam={isExam || isReviewExam}
        onConfirm={quit}
        onCancel={closeQuitSheet}
      />
      {tipMessage ? (
        <VantuMessageOverlay
          key={currentGameIndex}
          text={tipMessage}
          isVisible={isShowingVantuMessage}
          setIsVisible={props.setIsShowingVantuMessage}
          onQuitHandler={props.onQuitVantuMessage}
        />
      ) : null}
      <SettingInGameModal isVisible={isSettingsOpen} setIsSettingModalVisible={setSettingsOpen} />
    </VUSafeContainerView>
  );
}

/** The way out: the question, and what is noted when the learner leaves. */
function useQuit({
  currentGameData: {gameType, lesson, lessonCode, unit},
  step,
  states: {currentGameIndex, currentLives},
  gameLength,
  isCorrectMistakes,
  onQuitCorrectMistakes,
  recommended,
  cultureNoteID,
  examEngine,
  recipe,
}: GameSubContainerViewProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const {isAnonymous = false} = useAppSelector(selectCurrentUserData);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const unitAnalytics = useUnitAnalytics(unit, {recommended});
  /** A second tap on Quit must not leave twice. */
  const isHandled = useRef(false);
  const isReviewExam = gameType === GAME_TYPES.REVIEW_EXAM;
  const isCultureNote = gameType === GAME_TYPES.CULTURE_NOTE;
  const gameId = step?.gameId;
  const lessonName = getLessonName(lessonCode);

  function logQuit() {
    if (gameType === GAME_TYPES.TERMS_TO_PRACTICE) {
      const {unit_id} = unitAnalytics;
      return logEvent(AnalyticsEventName.QUIT_REVIEW, {review_type: gameType, unit_id});
    }
    if (isReviewExam) {
      return logEvent(AnalyticsEventName.QUIT_REVIEW, {
        game_type: gameId,
        is_unique_course: isUniqueCourse,
        review_type: 'review_exam',
      });
    }
    return logEvent(AnalyticsEventName.LESSON_END, {
      correct_mistake: isCorrectMistakes,
      game_type: gameId,
      is_unique_course: isUniqueCourse,
      lesson_id: isAnonymous ? 0 : Number(lesson),
      lesson_type: lessonName,
      ...unitAnalytics,
      ...lessonRecipeAnalytics(recipe),
      ...(examEngine && {exam_engine: examEngine}),
    });
  }

  return {
    openQuitSheet() {
      isHandled.current = false;
      dispatch(updateIsShowQuitModal(true));
    },
    closeQuitSheet: () => dispatch(updateIsShowQuitModal(false)),
    quit() {
      if (isHandled.current) return;
      isHandled.current = true;
      leaveLessonQuitByUser({
        unit,
        lesson,
        gameType,
        lessonType: gameId,
        lessonName,
        currentGameIndex,
        totalGames: gameLength,
        progressPercent: gameLength ? Math.round((currentGameIndex / gameLength) * 100) : 0,
        currentLives,
        isCorrectMistakes,
        isReviewExam,
        isUniqueCourse,
        isUserLoggedIn: !isAnonymous,
        isAnonymous,
        isCultureNote,
        isGrammar: gameType === GAME_TYPES.GRAMMAR,
      });
      dispatch(updateIsShowQuitModal(false));
      stopPlayingSound();
      dispatch(logQuit());
      if (isCultureNote && cultureNoteID) {
        dispatch(logClickXCultureNote(isAnonymous ? 0 : Number(unit), cultureNoteID));
      }
      if (isCorrectMistakes) onQuitCorrectMistakes();
      else navigation.goBack();
    },
  };
}

const HOME_AFTER_MS = 500;

/** Leaves the tutorial for the sign-up, or in China mode, which has no accounts, for the app. */
function useTrialSkip() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isInChina = useAppSelector(getIsAppInChina);
  return () => {
    stopPlayingSound();
    const root = navigation.getParent() ?? navigation;
    if (!isInChina) {
      root.dispatch(StackActions.replace('auth', {mode: 'signUp'}));
      return;
    }
    dispatch(savedUserAuthentication());
    setTimeout(() => root.dispatch(StackActions.replace('home')), HOME_AFTER_MS);
  };
}
