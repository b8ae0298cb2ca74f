import {useState} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {lessonRecipeAnalytics} from '@/curriculum/lessonBreadcrumbs';
import {useLessonVocabularyCount} from '@/curriculum/lessonVocabulary';
import {getLessonName} from '@/lib/lessonNames';
import {buildExamCompleteProperties} from '@/review/terms-to-practice/termsAnalytics';
import {
  useFinishTermsToPractice,
  useLessonTermsToPracticeCount,
  useTermsToPracticeOutcome,
  useUnitExamTermsCleared,
} from '@/review/terms-to-practice/useSessionTerms';
import {useAppSelector} from '@/store/hooks';
import {profileSelectors} from '@/store/slices/profile';
import {useText} from '@/ui/texts/useLabels';
import {earnedBananaPoints} from './bananaPoints';
import {useResultEntranceAnimation} from './flow/useResultEntranceAnimation';
import {useResultFlowHandlers} from './flow/useResultFlowHandlers';
import {useResultScreenEffects} from './flow/useResultScreenEffects';
import type {ResultLessonReviewGateProps} from './lesson-review/ResultLessonReviewGate';
import {useDataBasedOnMode} from './modes/dataBasedOnMode';
import {getResultModeFlags} from './modes/resultModeFlags';
import {useResultProgressSync} from './recording/useResultProgressSync';
import type {ResultScreenInput} from './resultInput';
import {buildSceneProps} from './scene/buildSceneProps';

/**
 * Everything that happens after an activity: its review, the result that comes in and records it,
 * and the steps on the way out. Each part has a file of its own; here they are put together.
 */
export function useResultScreen(input: ResultScreenInput) {
  const {gameType, mode, unit, lesson, mistakes, crowns, correctAnswers, incorrectAnswers} = input;
  const flags = getResultModeFlags(gameType, mode);
  const {isReviewTabGame, isTermsToPractice, isModeExamFail, isModeTrial} = flags;

  const lessonName = getLessonName(lesson, mode);
  const session = {unit, correctAnswers, incorrectAnswers};
  const hasExamTerms = useFeatureFlag('termsToPracticeEnabled') === true && flags.isUnitExamResult;
  const hasExamReview = hasExamTerms && correctAnswers.length + incorrectAnswers.length > 0;
  const terms = useTermsToPracticeOutcome({...session, isTermsToPractice});
  const examTerms = useUnitExamTermsCleared({...session, isEnabled: hasExamTerms});
  const {clearedWordIds} = isTermsToPractice ? terms : examTerms;
  const finishTerms = useFinishTermsToPractice(terms.outcome, unit);
  const addedTermsCount = useLessonTermsToPracticeCount({
    missedWordIds: input.missedWordIds ?? [],
    preLessonTermWordIds: input.preLessonTermWordIds ?? null,
    lesson,
    mode,
    isReviewTabGame,
    isUnitExam: flags.isUnitExam,
  });
  const vocabularyWordCount = useLessonVocabularyCount({unit, lesson, mode, isReviewTabGame});

  // The streak of this very activity may bring the next burst, which is not for this one.
  const [burst] = useState(useAppSelector(profileSelectors.selectActiveBpBurst));
  // What the activity is worth when its result comes in is shown, kept and recorded.
  const [shownAtUtc, setShownAtUtc] = useState(Date.now);
  const bananaPoints = earnedBananaPoints(
    {mode, mistakes, flags, termsOutcome: terms.outcome, burst},
    shownAtUtc,
  );

  const getCompleteProperties = () => {
    const engine = input.examEngine ?? 'random';
    if (hasExamTerms) {
      return buildExamCompleteProperties({
        engine,
        addedCount: addedTermsCount ?? 0,
        clearedCount: clearedWordIds.length,
        weakBeforeCount: examTerms.weakBeforeCount,
      });
    }
    return flags.isUnitExamResult ? {exam_engine: engine} : lessonRecipeAnalytics(input.recipe);
  };
  const {isRecorded, newAchievement, onEntranceComplete} = useResultProgressSync({
    attemptId: input.attemptId,
    gameType,
    mode,
    unit,
    lesson,
    chatbotID: input.chatbotID,
    recommended: input.recommended,
    crowns,
    mistakes,
    correctAnswers,
    incorrectAnswers,
    bananaPoints,
    lessonName,
    clearedWordIds,
    termsRemainingCount: terms.remainingWeakCount ?? undefined,
    extraCompleteProperties: getCompleteProperties(),
    onWordsCleared: finishTerms,
  });

  const [isRestartAsked, setIsRestartAsked] = useState(false);
  const {wayOut, modalsProps, orluneModalProps} = useResultFlowHandlers({
    session: input,
    flags,
    hasReview:
      (flags.isLessonSection || isTermsToPractice || hasExamReview) && !input.isQuitCorrectMistakes,
    newAchievement,
    isRecorded,
  });
  const showLessonReview = wayOut.place === 'review';

  const {positions, start} = useResultEntranceAnimation();
  const {playOn} = useResultScreenEffects({
    unit,
    lessonName,
    isReviewTabGame,
    isModeTrial,
    isModeExamFail,
    showLessonReview,
    startInitialAnimation: start,
    onEntranceComplete: () => void onEntranceComplete(),
  });

  const {handleCorrectMistakes, onRetry} = input;
  const lessonReviewProps: ResultLessonReviewGateProps = {
    ...session,
    lesson,
    crowns,
    isReviewTabGame,
    isLessonReviewWithAnimation: flags.isLessonReviewWithAnimation,
    termsToPracticeOutcome: terms.outcome,
    unitExamReview: hasExamReview ? {crowns: crowns ?? 0, isExamPassed: !isModeExamFail} : null,
    dialogueAnswer: input.dialogueAnswer,
    setOfWords: input.setOfWords,
    onPressContinue() {
      setShownAtUtc(Date.now());
      wayOut.goOn();
    },
    onCorrectMistakes: handleCorrectMistakes && playOn(handleCorrectMistakes),
  };
  const sceneProps = buildSceneProps({
    ...positions,
    text: useText(),
    copy: useDataBasedOnMode(mode),
    flags,
    hasExamReview,
    mode,
    bananaPoints,
    vocabularyWordCount,
    termsToPracticeCount: terms.remainingWeakCount ?? addedTermsCount,
    termsClearedCount: clearedWordIds.length,
    isSpinnerVisible: wayOut.place === 'recording',
    onRetry: isReviewTabGame ? onRetry : () => setIsRestartAsked(true),
    onMainButtonPress: wayOut.goOn,
  });

  return {
    wayOut,
    lessonReviewProps,
    sceneProps,
    orluneModalProps,
    modalsProps,
    restartSheetProps: {
      isOpen: isRestartAsked,
      onClose: () => setIsRestartAsked(false),
      onRetry,
      onNextLesson: wayOut.skipStreak,
    },
  };
}
