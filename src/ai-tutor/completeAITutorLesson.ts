/*
 * Marks a lesson as completed in the store, tracks it, and then sends the progress to the backend
 * for learners with an account. The state is read once at the start, and both the tracking and the
 * payload are built from that snapshot. The store is updated before any backend check, so a
 * failure there leaves the completion in place.
 */
import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {trackAITutorLessonCompleted} from '@/ai-tutor/lessons/trackLesson';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {ProgressData} from '@/backend/sdk/wire';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {aiTutorLessonProperties} from '@/curriculum/lessonEvents';
import {getCurrentWeekDay, getCurrentWeekNumber} from '@/lib/dates';
import {backendFor} from '@/progress/backendWrite';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {type AITutorLessonProgress, aiTutorLessonCompleted} from '@/store/slices/aiTutor';
import {selectCurrentUserData, selectTargetLanguage} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

/** Remembers that a lesson was done, here and on the backend. Never fails. */
export const completeAITutorLesson =
  (
    lessonId: string,
    {crown = 3, logEvent: isLogged = true}: {crown?: number; logEvent?: boolean} = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // One moment serves the store, the sent progress and the choice of week and day, so they agree
    // even around midnight.
    const completedAt = Date.now();
    try {
      const before = getState();
      if (isLogged) {
        dispatch(logEvent(AnalyticsEventName.LESSON_COMPLETE, aiTutorLessonProperties(lessonId)));
      }
      dispatch(aiTutorLessonCompleted({completedAt, crown, lessonId}));
      trackAITutorLessonCompleted(lessonId, selectAITutorLessonUnitNumber(lessonId)(before));

      const {isAnonymous, isUserLoggedIn} = selectCurrentUserData(before);
      const targetLanguage = selectTargetLanguage(before);
      const hasAccount = isUserLoggedIn && !isAnonymous && !getIsAppInChina(before);
      // Without an account or a target language there is nowhere to send progress to; the store
      // already has the lesson by now.
      if (!hasAccount || !targetLanguage) return;
      const client = backendFor(before);
      // Thrown only to reach the catch below, which reports it.
      if (!client) throw new Error('The backend is not connected yet');
      const progress = {completed: true, completedAt, crown} as const;
      // The call is not awaited, so the thunk ends before the backend answers. A later rejection
      // would slip past the surrounding try, hence its own catch.
      client.progress
        .batchUpdateProgressData(targetLanguage, buildProgressData(before, lessonId, progress))
        .catch(error => reportAITutorError(error, 'syncProgress', {lessonId, targetLanguage}));
    } catch (error) {
      reportAITutorError(error, 'completeLesson', {lessonId});
    }
  };

/** The tutor gives no points, but the backend writes all of a language's progress at once. */
function buildProgressData(
  state: RootState,
  lessonId: string,
  progress: AITutorLessonProgress & {completed: true},
): ProgressData {
  const weekNumber = getCurrentWeekNumber(progress.completedAt);
  const dayNumber = getCurrentWeekDay(progress.completedAt);
  // The stored graph counts only for the week it was saved in. With 40 points on this weekday, the
  // same week sends 40, while a graph from last week sends 0.
  const isThisWeek = state.userPreference.weekNumber === weekNumber;
  const graph = userPreferenceSelectors.selectWeeklyGraphData(state);
  return {
    bananaPoints: {addedPoints: 0, currentPoints: state.profile.bananas ?? 0},
    coins: {addedCoins: 0, currentCoins: state.profile.coins ?? 0},
    progressAITutor: {[lessonId]: progress},
    weekNumber,
    weeklyGraph: {
      addedPoints: 0,
      currentDayPoints: (isThisWeek && graph[dayNumber]) || 0,
      dayNumber,
    },
  };
}
