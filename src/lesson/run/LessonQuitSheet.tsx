import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {logClickXCultureNote, logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {leaveLessonQuitByUser} from '@/curriculum/lessonBreadcrumbs';
import {logLessonEnd} from '@/curriculum/lessonEvents';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import type {CurrentGameData, GameElement} from '@/exercise/contract';
import {QuitGameModal} from '@/exercise/frame/QuitGameModal';
import {silenceSounds} from '@/exercise/sounds/playFile';
import {GAME_TYPES} from '@/lib/gameTypes';
import {getLessonName} from '@/lib/lessonNames';
import type {ExamEngine} from '@/review/quiz-sessions/examEngine';
import {termsToPracticeSessionProperties} from '@/review/terms-to-practice/termsAnalytics';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {selectIsShowQuitModal, updateIsShowQuitModal} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';
import type {PlayedRecipeName} from '../recipes/chooseRecipe';
import {FirstLessonExitPrompt} from './FirstLessonExitPrompt';

export type LessonQuitSheetProps = {
  currentGameData: CurrentGameData;
  gameId: GameElement['gameId'];
  isExam: boolean;
  currentGameIndex: number;
  currentLives: number;
  gameLength: number;
  isCorrectMistakes: boolean;
  onQuitCorrectMistakes: () => void;
  isPostSignupFirstLesson?: boolean;
  recommended: boolean;
  cultureNoteID?: string;
  examEngine?: ExamEngine;
  recipe?: PlayedRecipeName;
};

/** The way out of a lesson: the question, and what is noted when the learner leaves. */
export function LessonQuitSheet({
  currentGameData: {gameType, lesson, lessonCode, unit},
  gameId,
  isExam,
  currentGameIndex,
  currentLives,
  gameLength,
  isCorrectMistakes,
  onQuitCorrectMistakes,
  isPostSignupFirstLesson,
  recommended,
  cultureNoteID,
  examEngine,
  recipe,
}: LessonQuitSheetProps) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const navigation = useNavigation();
  const {isAnonymous = false} = useAppSelector(selectCurrentUserData);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const unitAnalytics = useUnitAnalytics(unit, {recommended});
  const isReviewExam = gameType === GAME_TYPES.REVIEW_EXAM;
  const isExercise = gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const isCultureNote = gameType === GAME_TYPES.CULTURE_NOTE;
  const lessonName = getLessonName(lessonCode);
  const step = {game_type: gameId, step_index: currentGameIndex + 1};
  const text = useText();
  const isExitPromptDue = isPostSignupFirstLesson && !isCorrectMistakes;
  const [isExitPromptOpen, setExitPromptOpen] = useState(false);

  function logQuit() {
    if (isExercise) {
      const session = termsToPracticeSessionProperties(unitAnalytics.unit_id);
      return logEvent(AnalyticsEventName.QUIT_REVIEW, session);
    }
    if (isReviewExam) {
      return logEvent(AnalyticsEventName.QUIT_REVIEW, {
        game_type: gameId,
        is_unique_course: isUniqueCourse,
        review_type: 'review_exam',
      });
    }
    return logLessonEnd({
      isCorrectMistakes,
      gameId,
      isUniqueCourse,
      lessonId: isAnonymous ? 0 : Number(lesson),
      lessonName,
      stepIndex: isPostSignupFirstLesson ? step.step_index : undefined,
      unitAnalytics,
      recipe,
      examEngine,
    });
  }

  function endLesson() {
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
    silenceSounds();
    dispatch(logQuit());
    if (isCultureNote && cultureNoteID) {
      dispatch(logClickXCultureNote(isAnonymous ? 0 : Number(unit), cultureNoteID));
    }
    if (isExitPromptDue) dispatch(logEvent(AnalyticsEventName.EXIT_PROMPT_STARTED, step));
  }

  function leave() {
    if (isCorrectMistakes) onQuitCorrectMistakes();
    else if (isExitPromptDue) setExitPromptOpen(true);
    else navigation.goBack();
  }

  function stay() {
    if (!selectIsShowQuitModal(store.getState())) return;
    dispatch(updateIsShowQuitModal(false));
    if (isPostSignupFirstLesson) dispatch(logEvent(AnalyticsEventName.EXIT_PROMPT_CANCELLED, step));
  }

  return (
    <>
      <QuitGameModal
        testID="GameQuitModal"
        isExercise={isExercise}
        isExam={isExam || isReviewExam}
        customPrimaryButtonText={
          isPostSignupFirstLesson ? text('btn_quit_send_feedback') : undefined
        }
        onConfirm={endLesson}
        onQuit={leave}
        onCancel={stay}
      />
      {isPostSignupFirstLesson ? (
        <FirstLessonExitPrompt
          visible={isExitPromptOpen}
          step={step}
          onDone={() => {
            setExitPromptOpen(false);
            navigation.goBack();
          }}
        />
      ) : null}
    </>
  );
}
