import type {EventProperties} from '@/config/analytics/events';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {leaveLessonCompleted} from '@/curriculum/lessonBreadcrumbs';
import {logGuestLessonComplete} from '@/curriculum/lessonEvents';
import {getUnitAnalytics} from '@/curriculum/lessonStart';
import {isToday} from '@/lib/dates';
import {GAME_CULTURE_NOTE, GAME_GRAMMAR_CODE, GAME_TYPES} from '@/lib/gameTypes';
import {giveNewAchievements} from '@/motivation/achievements/giveNewAchievements';
import {completeChecklistTask} from '@/motivation/completeChecklistTask';
import {updateAllLeaderBoards} from '@/motivation/leaderboard/leaderBoards';
import {getCompletedUnitLessonIds} from '@/progress/completedLessons';
import {getCurriculumFluency} from '@/progress/fluency';
import {updateHasUserLearnedToday} from '@/progress/learnedToday';
import type {GameSignals} from '@/progress/lessonSignals';
import {getCoinsBasedOnMode} from '@/progress/points';
import {
  selectCurrentStreak,
  selectLongestStreak,
  selectStreakRecords,
} from '@/progress/streak/streakReaders';
import {type LessonCompletionInfo, updateProfileData} from '@/progress/updateProfileData';
import {REVIEW_ANALYTICS} from '@/review/reviewAnalytics';
import {termsToPracticeCompleteProperties} from '@/review/terms-to-practice/termsAnalytics';
import {clearTermsToPractice} from '@/review/terms-to-practice/weakVocabSync';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectCurrentUserLeaderBoardOfflineMode} from '@/store/selectors/downloads';
import {
  selectCurrentUserData,
  selectCurrentUserID,
  selectIsUserLoggedIn,
  selectLanguageState,
  selectUsedLanguagesIds,
  selectUserName,
  selectUserPhotoURL,
} from '@/store/slices/auth';
import {
  getIsAppInChina,
  updateIsReviewExamCompleted,
  updateIsShowStreakSaverEarnedModal,
} from '@/store/slices/localSettings';
import {
  unrecordedResultForgotten,
  updateCurrentUserLeaderBoardOfflineMode,
} from '@/store/slices/offlineMode';
import {profileSelectors} from '@/store/slices/profile';
import {uiSelectors} from '@/store/slices/ui';
import {getResultModeFlags} from '../modes/resultModeFlags';
import type {ResultScreenInput} from '../resultInput';

export type RecordedResult = Pick<
  ResultScreenInput,
  | 'unit'
  | 'lesson'
  | 'gameType'
  | 'mode'
  | 'chatbotID'
  | 'recommended'
  | 'crowns'
  | 'mistakes'
  | 'correctAnswers'
  | 'incorrectAnswers'
> & {
  attemptId: string;
  signals?: GameSignals[] | null;
  /** What the result shows is what is recorded. */
  bananaPoints: number;
  isUniqueCourse?: boolean;
  /** Milliseconds. A result that is recorded later still counts for its own day. */
  finishedAtUtc: number;
  /** The kind of the lesson for analytics. */
  lessonName: string | null;
  /** Weak words that the learner now knows. */
  clearedWordIds?: string[];
  termsRemainingCount?: number;
  extraCompleteProperties?: Record<string, unknown>;
};

/** What is no lesson logs its end itself. */
const NO_LESSON: LessonCompletionInfo = {
  completedUnitLessonIds: [],
  currentFluency: 0,
  isModeExamSuccess: false,
  lessonName: '',
  streakRecords: [],
  usedLanguageIds: [],
};

/**
 * Gives the learner all that a result brings. Done, with the new badges, when the store has the points,
 * crowns and streak; fails when they could not be recorded.
 */
export const recordResult =
  (result: RecordedResult, onWordsCleared?: () => void): AppThunk<Promise<string[]>> =>
  async (dispatch, getState) => {
    const {isReviewTabGame, isReviewExam} = getResultModeFlags(result.gameType, result.mode);
    const isWorkout = result.gameType === GAME_TYPES.GRAMMAR_GYM;
    const before = getState();
    // Only what this activity earns is announced after it; a guest's earns none.
    dispatch(updateIsShowStreakSaverEarnedModal(false));
    void dispatch(clearTermsToPractice(result.clearedWordIds ?? [])).then(
      isCleared => isCleared && onWordsCleared?.(),
    );
    const record = isReviewTabGame || isWorkout ? recordReview : recordLesson;
    try {
      await dispatch(record(result));
      // In the same turn as the points, so that no end of the app can come between them.
      return isReviewExam || isWorkout ? [] : dispatch(giveNewAchievements(result.unit));
    } finally {
      // Whoever was signed out meanwhile got nothing yet.
      if (selectCurrentUserID(getState()) === selectCurrentUserID(before)) {
        // A failure is known by now, and the next start would only fail again.
        dispatch(unrecordedResultForgotten(result.attemptId));
        // They add up what they hear, so they hear of a result only once it can't be recorded again.
        dispatch(reportToLeaderBoards(before, result.bananaPoints));
      }
    }
  };

const isSignedIn = (state: RootState): boolean => {
  const {isUserLoggedIn, isAnonymous} = selectCurrentUserData(state);
  return !!isUserLoggedIn && !isAnonymous;
};

/** Guests have none. In China nobody has an account, and the device alone keeps what they earn. */
export const hasProgress = (state: RootState): boolean =>
  isSignedIn(state) || (selectIsUserLoggedIn(state) && getIsAppInChina(state) === true);

const recordReview =
  (result: RecordedResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {gameType, mode, bananaPoints, finishedAtUtc, unit = ''} = result;
    const {isReviewExam, isTermsToPractice} = getResultModeFlags(gameType, mode);
    const state = getState();
    const logReview = (parameters: EventProperties['complete_review']) =>
      dispatch(logEvent(AnalyticsEventName.COMPLETE_REVIEW, parameters));
    if (isReviewExam) {
      logReview({
        is_unique_course: result.isUniqueCourse === true,
        review_type: REVIEW_ANALYTICS.REVIEW_TYPE.REVIEW_EXAM,
        unit_id: Number(unit),
      });
      dispatch(updateIsReviewExamCompleted(true));
    } else if (isTermsToPractice) {
      logReview(
        termsToPracticeCompleteProperties(
          getUnitAnalytics(selectCurrentCurriculumUnitIds(state), unit).unit_id,
          result.clearedWordIds?.length ?? 0,
          result.termsRemainingCount ?? 0,
        ),
      );
    }
    if (isSignedIn(state) && isToday(finishedAtUtc)) dispatch(updateHasUserLearnedToday(true));
    const info = {...NO_LESSON, finishedAtUtc};
    await dispatch(
      updateProfileData({attemptId: result.attemptId, info, addedPoints: bananaPoints}),
    );
  };

const recordLesson =
  (result: RecordedResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {unit = '', lesson = '', mode, mistakes, finishedAtUtc} = result;
    const {lessonName, extraCompleteProperties} = result;
    const flags = getResultModeFlags(result.gameType, mode);
    const state = getState();
    const coins = getCoinsBasedOnMode(mode, mistakes);
    leaveTrail(state, result, coins);

    if (!hasProgress(state)) {
      dispatch(logGuestLessonComplete({...result, unit, lesson, isDialogue: flags.isModeChatbot}));
      return;
    }

    if (flags.isUnitExam && flags.isModeExamSuccess) dispatch(completeChecklistTask('unitExam'));
    if (isToday(finishedAtUtc)) dispatch(updateHasUserLearnedToday(true));
    const lessonNumber = flags.isGrammarCompleted
      ? GAME_GRAMMAR_CODE
      : flags.isCultureNoteCompleted
        ? GAME_CULTURE_NOTE
        : toNumberOrNull(lesson);
    await dispatch(
      updateProfileData({
        attemptId: result.attemptId,
        signals: result.signals,
        info: {
          completedUnitLessonIds: getCompletedUnitLessonIds(state),
          currentFluency: getCurriculumFluency(state),
          isModeExamSuccess: flags.isModeExamSuccess,
          lessonName: lessonName ?? '',
          streakRecords: selectStreakRecords(state),
          usedLanguageIds: selectUsedLanguagesIds(state),
          finishedAtUtc,
        },
        addedPoints: result.bananaPoints,
        addedCoins: coins,
        wrongAnswers: mistakes,
        unit: toNumberOrNull(unit),
        lesson: lessonNumber,
        isExam: flags.isUnitExamResult,
        isWritingGame: flags.isWritingGame,
        isUniqueCourse: result.isUniqueCourse,
        chatbotId: toNumberOrNull(result.chatbotID),
        recommended: result.recommended,
        extraCompleteProperties,
      }),
    );
  };

/** A dialogue has no unit, and unit 0 would get its crowns. */
const toNumberOrNull = (code: string | null | undefined) => (code ? Number(code) : null);

const reportToLeaderBoards =
  (before: RootState, points: number): AppThunk =>
  (dispatch, getState) => {
    const {targetLanguage} = selectLanguageState(before);
    const {uid} = selectCurrentUserData(before);
    const userName = selectUserName(before);
    const photoURL = selectUserPhotoURL(before);
    const now = getState();
    const {selectBananas} = profileSelectors;
    // With the reward of a milestone, which only the learner's total has.
    const allTime = Math.max(selectBananas(before) + points, selectBananas(now));
    if (uiSelectors.selectIsInternetReachable(now)) {
      updateAllLeaderBoards(targetLanguage, userName, {allTime, daily: points}, photoURL, uid);
    } else {
      const waiting = selectCurrentUserLeaderBoardOfflineMode(now);
      const isOwn = waiting?.uid === uid && waiting.targetLanguage === targetLanguage;
      const bananas = {allTime, daily: points + (isOwn ? waiting.bananas.daily : 0)};
      const entry = {bananas, photoURL, targetLanguage, uid, userName};
      dispatch(updateCurrentUserLeaderBoardOfflineMode(entry));
    }
  };

function leaveTrail(state: RootState, result: RecordedResult, coinPoints: number): void {
  const {correctAnswers, incorrectAnswers, lessonName} = result;
  const {isUserLoggedIn, isAnonymous} = selectCurrentUserData(state);
  leaveLessonCompleted({
    ...result,
    ...getResultModeFlags(result.gameType, result.mode),
    ...selectLanguageState(state),
    isUserLoggedIn,
    isAnonymous,
    coinPoints,
    lessonType: lessonName,
    correctAnswersCount: correctAnswers.length,
    incorrectAnswersCount: incorrectAnswers.length,
    currentStreak: selectCurrentStreak(state),
    longestStreak: selectLongestStreak(state),
    currentPoints: profileSelectors.selectBananas(state),
    currentFluency: getCurriculumFluency(state),
  });
}
