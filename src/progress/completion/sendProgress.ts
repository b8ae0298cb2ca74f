import {BugTracker} from '@/backend/errors/bugTracker';
import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {isVantuDatabaseError} from '@/backend/sdk/errors';
import {ErrorCodes, type ProgressData} from '@/backend/sdk/wire';
import {getCurrentWeekDay, getCurrentWeekNumber} from '@/lib/dates';
import {VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {queryClient} from '@/store/queryClient';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectOnboardingChecklistCreatedAt} from '@/store/slices/localSettings';
import {termsToPracticeOutdated} from '@/store/slices/termsToPractice';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {CHECKLIST_QUERY, setTaskDone} from '../checklistTask';
import type {CompletedActivity} from './completedActivity';

/** The moment of the completion, which holds also when the record is sent days later. */
export type CompletionTime = {dateKey: string; finishedAtUtc: number; timezone: string};

/** Sends all that a finished activity adds to one language, without waiting. */
export const sendProgress =
  (
    client: VantuDatabaseSDK,
    before: RootState,
    activity: CompletedActivity,
    {crowns, rewardPoints}: {crowns: number; rewardPoints: number},
    {dateKey, finishedAtUtc, timezone}: CompletionTime,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    const progressData = buildProgressData(before, activity, crowns, rewardPoints, finishedAtUtc);
    const {attemptId, signals} = activity;
    const lessonSignals =
      signals && progressData.lessonCrowns
        ? {attemptId, results: signals, dateKey, eventAtUtc: finishedAtUtc, timezone}
        : null;
    const {onboardingChecklist} = progressData;
    // Without a network the backend ticks it off much later.
    if (onboardingChecklist?.firstLesson) dispatch(setTaskDone('firstLesson', true));
    try {
      await client.progress.batchUpdateProgressData(
        before.auth.targetLanguage,
        progressData,
        lessonSignals,
      );
    } catch (error) {
      // The backend has this activity already.
      if (isVantuDatabaseError(error) && error.code === ErrorCodes.DUPLICATE_ATTEMPT) return;
      BugTracker.notify(error);
      return;
    }
    if (onboardingChecklist) {
      void queryClient.invalidateQueries({queryKey: CHECKLIST_QUERY});
    }
    // The backend finds weak words in what a lesson showed.
    if (lessonSignals) dispatch(termsToPracticeOutdated());
  };

function buildProgressData(
  before: RootState,
  {addedPoints, addedCoins, unit, lesson, chatbotId, isUniqueCourse = false}: CompletedActivity,
  crowns: number,
  rewardPoints: number,
  finishedAtUtc: number,
): ProgressData {
  const dayNumber = getCurrentWeekDay(finishedAtUtc);
  const currentDayPoints = userPreferenceSelectors.selectWeeklyGraphData(before)[dayNumber] ?? 0;
  const progressData: ProgressData = {
    bananaPoints: {
      addedPoints: addedPoints + rewardPoints,
      currentPoints: before.profile.bananas,
    },
    coins: {addedCoins, currentCoins: before.profile.coins},
    weekNumber: getCurrentWeekNumber(finishedAtUtc),
    weeklyGraph: {addedPoints, currentDayPoints, dayNumber},
    finishedAtUtc,
  };
  if (chatbotId) progressData.chatbotId = Number(chatbotId);
  if (unit !== null && lesson !== null) {
    progressData.lessonCrowns = {
      crowns,
      isUniqueCourse,
      lessonId: lesson,
      nativeLanguage: before.auth.nativeLanguage,
      unitId: unit,
    };
    const tasks = openChecklistTasks(before, lesson);
    if (Object.keys(tasks).length > 0) progressData.onboardingChecklist = tasks;
  }
  return progressData;
}

function openChecklistTasks(
  before: RootState,
  lesson: number,
): NonNullable<ProgressData['onboardingChecklist']> {
  if (selectOnboardingChecklistCreatedAt(before) <= 0) return {};
  const {firstLesson, learn8Words} = before.onboardingChecklist;
  return {
    ...(!firstLesson && {firstLesson: true}),
    ...(!learn8Words && VOCABULARY_LESSON_CODES.includes(lesson) && {addLearn8WordCount: true}),
  };
}
