import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import type {GameElement, GameRunnerState} from '@/exercise/contract';
import {GameNavigationBar} from '@/exercise/frame/GameNavigationBar';
import {HorizontalTransition, type SlideDirection} from '@/exercise/frame/HorizontalTransition';
import {renderVantuMessageOverlayIfNeeded} from '@/exercise/frame/VantuMessageOverlay';
import {renderSettingModalIfNeeded} from '@/exercise/settings/SettingInGameModal';
import {silenceSounds} from '@/exercise/sounds/playFile';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {useWindowSize} from '@/platform/device/windowSize';
import {leaveTutorial} from '@/result/flow/leaveTutorial';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {updateIsShowQuitModal, updateIsShowToast} from '@/store/slices/localSettings';
import {Toast} from '@/ui/feedback/Toast';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {LessonQuitSheet, type LessonQuitSheetProps} from './LessonQuitSheet';

type GameSubContainerViewProps = Omit<
  LessonQuitSheetProps,
  'gameId' | 'isExam' | 'currentGameIndex' | 'currentLives'
> & {
  /** Nothing while an empty lesson waits for its pages. */
  step?: GameElement;
  states: GameRunnerState;
  gameSlideDirection: SlideDirection;
  isContinueEnabled: boolean;
  onPressContinueButton: () => void;
  isHiddenProgressBar: boolean;
  setIsShowingVantuMessage: (isShowing: boolean) => void;
  onQuitVantuMessage: () => void;
  /** Settings open, or the question whether to leave. */
  onCoverGame: () => void;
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
  const openSettings = (isOpen: boolean) => {
    if (isOpen) props.onCoverGame();
    setSettingsOpen(isOpen);
  };
  const openQuitSheet = () => {
    props.onCoverGame();
    dispatch(updateIsShowQuitModal(true));
  };
  // Where there is nothing to lose, the learner may simply leave.
  const skip = () => {
    silenceSounds();
    dispatch(leaveTutorial());
  };

  const isExercise = gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const isReviewExam = gameType === GAME_TYPES.REVIEW_EXAM;
  const isGrammar = gameType === GAME_TYPES.GRAMMAR;
  const isCultureNote = gameType === GAME_TYPES.CULTURE_NOTE;
  const isTutorial = gameType === GAME_TYPES.TUTORIAL;
  const isExam = step?.isExam ?? false;

  let topBar = null;
  if (isGrammar || isCultureNote) {
    topBar = (
      <NavigationBar
        testID={isGrammar ? 'GrammarLesson' : 'CultureNoteLesson'}
        title={text(isGrammar ? 'overView_txt_grammar' : 'txt_culture_note')}
        leftIcon={ImageAssets.NEW_ICON_CLOSE}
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
        setIsSettingModalVisible={openSettings}
        isAnswerChecked={isAnswerChecked && step?.gameId !== GAME_TYPES.FLASHCARD}
        onBackButtonPress={() => {
          openQuitSheet();
          dispatch(updateIsShowToast(false));
        }}
      />
    );
  }

  return (
    <VUSafeContainerView style={{paddingBottom: 0}} testID="GameContainer">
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
          isAnswerChecked={isAnswerChecked}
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
      <LessonQuitSheet
        currentGameData={currentGameData}
        gameId={step?.gameId}
        isExam={isExam}
        currentGameIndex={currentGameIndex}
        currentLives={currentLives}
        gameLength={gameLength}
        isCorrectMistakes={props.isCorrectMistakes}
        onQuitCorrectMistakes={props.onQuitCorrectMistakes}
        isPostSignupFirstLesson={props.isPostSignupFirstLesson}
        recommended={props.recommended}
        cultureNoteID={props.cultureNoteID}
        examEngine={props.examEngine}
        recipe={props.recipe}
      />
      {renderVantuMessageOverlayIfNeeded(
        step?.tipMessage,
        currentGameIndex,
        props.onQuitVantuMessage,
        isShowingVantuMessage,
        props.setIsShowingVantuMessage,
      )}
      {renderSettingModalIfNeeded(isSettingsOpen, setSettingsOpen)}
    </VUSafeContainerView>
  );
}
