import {useEffect, useEffectEvent, useState} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {lessonRecipeAnalytics} from '@/curriculum/lessonBreadcrumbs';
import {useLessonVocabularyCount} from '@/curriculum/lessonVocabulary';
import {getLessonName} from '@/lib/lessonNames';
import {getAchievementsByPrioritization} from '@/motivation/achievements/achievementRules';
import {randomId} from '@/platform/device/randomId';
import {collectLessonSignals} from '@/progress/lessonSignals';
import {buildExamCompleteProperties} from '@/review/terms-to-practice/termsAnalytics';
import {
  useFinishTermsToPractice,
  useLessonTermsToPracticeCount,
  useTermsToPracticeOutcome,
  useUnitExamTermsCleared,
} from '@/review/terms-to-practice/useSessionTerms';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {profileSelectors} from '@/store/slices/profile';
import {useText} from '@/ui/texts/useLabels';
import {earnedBananaPoints} from './bananaPoints';
import {useResultEntranceAnimation} from './flow/useResultEntranceAnimation';
import {useResultScreenEffects} from './flow/useResultScreenEffects';
import {useResultWayOut} from './flow/useResultWayOut';
import type {ResultLessonReviewGateProps} from './lesson-review/ResultLessonReviewGate';
import {useDataBasedOnMode} from './modes/dataBasedOnMode';
import {getResultModeFlags, type ResultModeFlags} from './modes/resultModeFlags';
import {type RecordedResult, recordResult} from './recording/recordResult';
import {keepResult} from './recording/unrecordedResult';
import type {ResultScreenInput} from './resultInput';
import type {ResultSceneProps} from './scene/ResultScene';
import type {StatsVariant} from './scene/resultStatRows';
import {shareMessageOnActivity} from './shareMessageOnActivity';

/**
 * Everything that happens after an activity: its review, the result that comes in and records it,
 * and the steps on the way out. Each part has a file of its own; here they are put together.
 */
export function useResultScreen(input: ResultScreenInput) {
  const {gameType, mode, unit, lesson, mistakes, crowns, correctAnswers, incorrectAnswers} = input;
  const dispatch = useAppDispatch();
  const flags = getResultModeFlags(gameType, mode);
  const {isReviewTabGame, isTermsToPractice, isModeExamFail, isModeTrial} = flags;

  const lessonName = getLessonName(lesson, mode);
  const session = {unit, correctAnswers, incorrectAnswers};
  const hasExamTerms = useFeatureFlag('termsToPracticeEnabled') === true && flags.isUnitExamResult;
  const hasExamReview = hasExamTerms && correctAnswers.length + incorrectAnswers.length > 0;
  const terms = useTermsToPracticeOutcome({...session, isTermsToPractice});
  const examTerms = useUnitExamTermsCleared({...session, isEnabled: hasExamTerms});
  const {clearedWordIds} = isTermsToPractice ? terms : examTerms;
  const finishTerms = useFinishTermsToPractice(terms.outcome);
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
  // What the activity is worth at this moment is shown, kept and recorded. A review puts it off.
  const [finishedAtUtc, setFinishedAtUtc] = useState(Date.now);
  const bananaPoints = earnedBananaPoints(
    {mode, mistakes, flags, termsOutcome: terms.outcome, burst},
    finishedAtUtc,
  );

  const [isRestartAsked, setIsRestartAsked] = useState(false);
  const [isRecorded, setIsRecorded] = useState(false);
  const [newAchievement, setNewAchievement] = useState<string>();
  const {wayOut, modalsProps, orluneModalProps} = useResultWayOut({
    session: input,
    flags,
    hasReview:
      (flags.isLessonSection || isTermsToPractice || hasExamReview) && !input.isQuitCorrectMistakes,
    newAchievement,
    isRecorded,
  });
  const showLessonReview = wayOut.place === 'review';

  const record = async () => {
    try {
      const badges = await dispatch(recordResult(getResult(), finishTerms));
      setNewAchievement(getAchievementsByPrioritization(badges));
    } catch {
      // It has been reported, and the learner has to get on in any case.
    }
    setIsRecorded(true);
  };
  const [ownAttemptId] = useState(randomId);
  const getResult = (): RecordedResult => ({
    attemptId: input.attemptId ?? ownAttemptId,
    signals: collectLessonSignals(),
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
    finishedAtUtc,
    lessonName,
    clearedWordIds,
    termsRemainingCount: terms.remainingWeakCount ?? undefined,
    extraCompleteProperties: getCompleteProperties(),
  });
  const keep = useEffectEvent(() => dispatch(keepResult(getResult())));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the points may be others at another moment
  useEffect(() => {
    keep();
  }, [finishedAtUtc]);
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

  const {positions, start} = useResultEntranceAnimation();
  const {playOn} = useResultScreenEffects({
    unit,
    lessonName,
    isReviewTabGame,
    isModeTrial,
    isModeExamFail,
    showLessonReview,
    startInitialAnimation: start,
    onEntranceComplete: () => void record(),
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
      setFinishedAtUtc(Date.now());
      wayOut.goOn();
    },
    onCorrectMistakes: handleCorrectMistakes && playOn(handleCorrectMistakes),
  };
  const sceneProps: ResultSceneProps = {
    ...useSceneTexts(mode, flags),
    ...positions,
    mode,
    bananaPoints,
    vocabularyWordCount,
    termsToPracticeCount: terms.remainingWeakCount ?? addedTermsCount,
    termsClearedCount: clearedWordIds.length,
    statsVariant: getStatsVariant({isTermsToPractice, hasExamReview, isModeExamFail}),
    isShowPoint: flags.isShowPoint,
    isNonRewardContentCompleted: flags.isNonRewardContentCompleted,
    isReviewTabGame,
    isTermsToPractice,
    isSpinnerVisible: wayOut.place === 'recording',
    onRetry: isReviewTabGame ? onRetry : () => setIsRestartAsked(true),
    onMainButtonPress: wayOut.goOn,
  };

  return {
    ignoreBottomPadding: flags.isFlashCardFlip,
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

function getStatsVariant({
  isTermsToPractice,
  hasExamReview,
  isModeExamFail,
}: {
  isTermsToPractice: boolean;
  hasExamReview: boolean;
  isModeExamFail: boolean;
}): StatsVariant {
  if (isTermsToPractice) return 'terms-to-practice';
  if (!hasExamReview) return 'lesson';
  return isModeExamFail ? 'exam-fail' : 'exam-pass';
}

function useSceneTexts(
  mode: ResultScreenInput['mode'],
  {
    isTermsToPractice,
    isFlashCardFlip,
    isReviewExam,
    isReviewTabGame,
    isModeExamFail,
  }: ResultModeFlags,
) {
  const text = useText();
  const copy = useDataBasedOnMode(mode);
  const reviewTitle =
    (isTermsToPractice && 'txt_practice_exercise') ||
    (isFlashCardFlip && 'txt_flashcard_flip_results') ||
    (isReviewExam && 'txt_review_exam_results');
  return {
    ...copy,
    title: reviewTitle ? text(reviewTitle) : copy.title,
    subtitle: isReviewTabGame ? text('complete_txt_earned') : copy.subtitle,
    buttonTitle: text(isModeExamFail ? 'speaking_btn_try_again' : 'btn_continue'),
    secondaryButtonTitle: text(isReviewTabGame ? 'btn_restart' : 'createAccount_txt_later'),
    onShare: () => void shareMessageOnActivity(text),
  };
}
