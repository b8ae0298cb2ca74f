import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {selectStreakSaverMaxEarned} from '@/config/remote/selectors';
import {logLessonComplete} from '@/curriculum/lessonEvents';
import {getDeviceTimezone, toLocalDateKeyUTC} from '@/lib/dateKeys';
import {isToday} from '@/lib/dates';
import {inTime} from '@/lib/inTime';
import {isFilledRecord} from '@/lib/isPlainRecord';
import {minTwoDigits} from '@/lib/numbers';
import {randomId} from '@/platform/device/randomId';
import {type LessonCompletion, shapedAllLearntData, updatedUserData} from '@/store/learnerActions';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectCurrentUserID} from '@/store/slices/auth';
import {fetchCourseCrowns} from '@/store/slices/course';
import {getIsAppInChina, updateIsShowStreakSaverEarnedModal} from '@/store/slices/localSettings';
import {profileActions} from '@/store/slices/profile';
import {backendFor} from './backendWrite';
import {constructUpdatedCourseCrowns, resolveBestLessonCrowns} from './bestCrowns';
import type {CompletedActivity, LessonCompletionInfo} from './completion/completedActivity';
import {processUserStreakAtomically, type StreakBefore} from './completion/localStreak';
import {type CompletionTime, sendProgress} from './completion/sendProgress';
import {resolveStreakOutcome, toNumber} from './completion/streakOutcome';
import {calculateCrowns} from './crowns';
import {updateUserUsedLanguagesIds} from './languages';
import {MILESTONES_VERSION} from './streak/streakMilestones';
import {
  selectCurrentStreak,
  selectLastDayPlayed,
  selectLongestStreak,
  selectStreakRecords,
  selectStreakSaver,
} from './streak/streakReaders';
import {rollOverWeekIfNeeded} from './week';

export type {LessonCompletionInfo};

/** The learner looks at a spinner until the backend has answered. */
const LONGEST_WAIT_MS = 5_000;
/** From so many points on, a language counts as learned. */
const LEARNED_LANGUAGE_POINTS = 200;

const EARNED_NOTHING = {
  addedPoints: 0,
  addedCoins: 0,
  wrongAnswers: 0,
  unit: null,
  lesson: null,
  isExam: false,
  isWritingGame: false,
  chatbotId: null,
};

/**
 * Records one finished activity, in the store and on the backend. Dispatch it once for each. It is
 * done when the store is up to date.
 */
export const updateProfileData =
  (
    activity: Partial<CompletedActivity> & Pick<CompletedActivity, 'info'>,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      await dispatch(recordActivity({attemptId: randomId(), ...EARNED_NOTHING, ...activity}));
    } catch (error) {
      BugTracker.notify(error);
      throw error;
    }
  };

/** Nothing is stored when somebody else has signed in before the backend answered. */
const recordActivity =
  (activity: CompletedActivity): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(rollOverWeekIfNeeded());
    // All totals build on this one moment.
    const before = getState();
    const uid = selectCurrentUserID(before);
    const client = backendFor(before);
    const {addedPoints, addedCoins, unit, lesson, info, isUniqueCourse} = activity;
    const {targetLanguage} = before.auth;
    const crowns = earnedCrowns(before, activity);
    const time = completionTime(info.finishedAtUtc ?? Date.now());

    const answer = client && (await recordStreakActivity(client, targetLanguage, time));
    if (selectCurrentUserID(getState()) !== uid) return;

    const streakBefore: StreakBefore = {
      currentStreak: selectCurrentStreak(before),
      longestStreak: selectLongestStreak(before),
      lastDayPlayed: selectLastDayPlayed(before),
      daysPlayed: [...new Set([...selectStreakRecords(before), ...info.streakRecords])],
      streakSaver: selectStreakSaver(before),
      mostSavers: selectStreakSaverMaxEarned(before),
      isAppInChina: getIsAppInChina(before),
      finishedAt: time.finishedAtUtc,
      backendSavers: toNumber(answer?.earnedStreakSaverAfter),
    };
    const local = await processUserStreakAtomically(streakBefore);
    const streak = resolveStreakOutcome({answer, before: streakBefore, local, uid});
    if (local.isUpdateStreak) {
      dispatch(logEarnedStreak(streak.currentStreak, streak.longestStreak));
    }
    dispatch(updateIsShowStreakSaverEarnedModal(streak.hasEarnedStreakSaver));

    const {rewardPoints} = streak;
    if (client && targetLanguage) {
      void dispatch(sendProgress(client, before, activity, {crowns, rewardPoints}, time));
    }

    const bananas = addedPoints + rewardPoints + before.profile.bananas;
    const coins = addedCoins + before.profile.coins;
    const isLanguageLearned = bananas >= LEARNED_LANGUAGE_POINTS;
    if (info.lessonName) {
      dispatch(
        logLessonComplete(activity, {
          bananas,
          coins,
          completedLessons: countCompletedLessons(activity),
          usedLanguages: [...new Set([...info.usedLanguageIds, targetLanguage])],
          isLanguageLearned,
        }),
      );
    }

    const {earnedStreakSaver, realConsecutiveDays} = streak.streakSaver;
    const unitCrowns =
      unit !== null && lesson !== null
        ? {crowns, lesson, unit, wrongAnswers: activity.wrongAnswers}
        : undefined;
    const completion: LessonCompletion = {
      attemptId: activity.attemptId,
      bananas,
      coins,
      currentStreak: streak.currentStreak,
      dateLastPlayed: local.updatedLastDayPlayed,
      longestStreak: streak.longestStreak,
      streakRecords: local.updatedStreakRecords,
      streakSaver: streak.streakSaver,
      streaks: {
        currentStreak: streak.currentStreak,
        currentStreakStartDate: null,
        dateLastPlayed: local.updatedLastDayPlayed,
        longestStreak: streak.longestStreak,
        streakSaver: {earnedStreakSaver, realConsecutiveDays},
      },
      ...(unitCrowns && {unitCrowns}),
      ...(activity.chatbotId !== null && {chatbotProgress: Number(activity.chatbotId)}),
      isUniqueCourse,
    };
    leaveStreakBreadcrumb(before, completion, answer);
    if (unitCrowns && isUniqueCourse) {
      const {courseCrowns} = before.course;
      dispatch(fetchCourseCrowns(constructUpdatedCourseCrowns(courseCrowns, unitCrowns)));
    }
    dispatch(updatedUserData(completion));
    if (streak.burst) dispatch(profileActions.setActiveBpBurst(streak.burst));
    if (isLanguageLearned) {
      await dispatch(updateUserUsedLanguagesIds(info.usedLanguageIds, targetLanguage));
    }
    dispatch(shapedAllLearntData());
    activity.onDone?.();
  };

function completionTime(finishedAtUtc: number): CompletionTime {
  const timezone = getDeviceTimezone();
  return {dateKey: toLocalDateKeyUTC(finishedAtUtc, timezone), finishedAtUtc, timezone};
}

/** A failed exam earns nothing, and takes nothing away. */
function earnedCrowns(before: RootState, activity: CompletedActivity): number {
  const {wrongAnswers, unit, lesson, isExam, isWritingGame, info} = activity;
  const {isUniqueCourse = false} = activity;
  if (!isExam || info.isModeExamSuccess) {
    const crowns = calculateCrowns(wrongAnswers, isExam, isWritingGame);
    return resolveBestLessonCrowns(before, unit, lesson, crowns, isUniqueCourse);
  }
  const held = isUniqueCourse ? before.course.courseCrowns[unit ?? '']?.[lesson ?? ''] : 0;
  return resolveBestLessonCrowns(before, unit, lesson, toNumber(held) ?? 0, isUniqueCourse);
}

/** Without an answer the device's own rules decide. */
async function recordStreakActivity(
  client: VantuDatabaseSDK,
  language: string,
  time: CompletionTime,
) {
  try {
    const answer = client.streak.recordStreakActivity({
      ...time,
      enableMilestones: true,
      language,
      milestonesVersion: MILESTONES_VERSION,
    });
    const known = await inTime(answer, LONGEST_WAIT_MS);
    return isFilledRecord(known) ? known : null;
  } catch (error) {
    BugTracker.notify(error);
    console.warn('New streak system failed:', error);
    return null;
  }
}

function countCompletedLessons({unit, lesson, info}: CompletedActivity): number {
  const lessons = new Set(info.completedUnitLessonIds);
  if (unit !== null && lesson !== null) lessons.add(minTwoDigits(unit) + minTwoDigits(lesson));
  return lessons.size;
}

const logEarnedStreak = (current_streak: number, longest_streak: number) =>
  logEvent(
    AnalyticsEventName.EARN_STREAK,
    {
      current_streak_count: current_streak,
      lesson_type: 'finished_an_activity',
      streak_type: 'finished_an_activity',
    },
    {current_streak, longest_streak},
  );

function leaveStreakBreadcrumb(
  before: RootState,
  {currentStreak, dateLastPlayed}: LessonCompletion,
  answer: {currentStreak?: number; didEarnStreakSaver?: boolean} | null,
): void {
  const dateLastPlayedBefore = before.currentStreak.dateLastPlayed;
  leaveBreadcrumb(
    'Streak state: lesson completion payload',
    {
      currentStreakBefore: selectCurrentStreak(before),
      dateLastPlayedBefore,
      backendCurrentStreak: answer?.currentStreak,
      backendDidEarnStreakSaver: answer?.didEarnStreakSaver,
      hasPlayedTodayAfter: isToday(dateLastPlayed),
      hasPlayedTodayBefore: isToday(dateLastPlayedBefore),
      resolvedCurrentStreak: currentStreak,
      resolvedDateLastPlayed: dateLastPlayed,
    },
    'state',
  );
}
