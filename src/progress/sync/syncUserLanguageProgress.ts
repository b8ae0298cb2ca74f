import {sdk} from '@/backend/sdk/lifecycle';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {isFilledRecord, isPlainRecord} from '@/lib/isPlainRecord';
import {
  fetchChatbotProgress,
  fetchUnitCrowns,
  setEquivalentUnitGroups,
  shapedAllLearntData,
} from '@/store/learnerActions';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';
import {selectHasSpeakingEnabled} from '@/store/selectors/speech';
import {resetAITutorProgress, syncAITutorProgress} from '@/store/slices/aiTutor';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {fetchCourseCrowns, shapeCourseCrowns} from '@/store/slices/course';
import {profileProgressActions} from '@/store/slices/profileProgress';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {updateTargetLanguageStats} from '../languageStats';
import {getProgressSyncKey} from '../progressSyncKey';
import {updateUnitProgress} from '../unitProgress';
import {type LanguageDocument, readLanguageDocument} from './languageDocument';
import {putNewsOff, readAfterWrites} from './readAfterWrites';

const {setHydratingLanguageProgress, setLastCompletedLesson} = profileProgressActions;

let latestFullSync = 0;

/**
 * Brings the learner's progress in one language into the store: all of it from the backend, or the
 * part that another device has just changed. An answer that comes after a change of learner or
 * language is dropped.
 */
export const syncUserLanguageProgress =
  (language: string, pushed: Record<string, unknown> | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const client = sdk;
    if (client && pushed && putNewsOff(client)) return;
    const start = getState();
    // Without a client there is no answer, and an empty one would take the learner's crowns away.
    if (!client || !uiSelectors.selectIsInternetReachable(start)) {
      if (!pushed) dispatch(setHydratingLanguageProgress(false));
      return;
    }
    if (pushed) {
      // This code may have come late, and the learner have changed the course meanwhile.
      if (selectTargetLanguage(start) === language && isFilledRecord(pushed)) {
        dispatch(takeProgress(language, readLanguageDocument(pushed), start, false));
      }
      return;
    }

    const generation = ++latestFullSync;
    const stopWaiting = () => {
      if (generation === latestFullSync) dispatch(setHydratingLanguageProgress(false));
    };
    const uid = selectCurrentUserID(start);
    const syncKey = getProgressSyncKey(uid, language);
    // Every lesson brings a later reading. If the path waited for it, it would go on to the next level
    // while the learner looks at the end of this one.
    if (uiSelectors.selectSyncedProgressKey(start) !== syncKey) {
      dispatch(setHydratingLanguageProgress(true));
    }
    let answer: unknown;
    try {
      const version = FeatureFlagService.getBoolean('ghostCrownsEnabled') ? 'v2' : 'v1';
      answer = await readAfterWrites(client, () =>
        client.progress.getUserLanguageProgress(language, version),
      );
    } catch (error) {
      stopWaiting();
      throw error;
    }
    const now = getState();
    const isOutdated = selectTargetLanguage(now) !== language || selectCurrentUserID(now) !== uid;
    if (isOutdated || !isPlainRecord(answer)) {
      stopWaiting();
      return;
    }
    // A success that says nothing takes nothing away.
    if (isFilledRecord(answer)) {
      dispatch(takeProgress(language, readLanguageDocument(answer), start, true));
    }
    dispatch(setHydratingLanguageProgress(false));
    dispatch(uiActions.setSyncedProgressKey(syncKey));
  };

/** A field that came in a form that nobody can read leaves what the device has. */
const takeProgress =
  (language: string, document: LanguageDocument, start: RootState, isFull: boolean): AppThunk =>
  (dispatch, getState) => {
    const {bananas, coins, goal, lastCompletedLesson, progress, progressAITutor} = document;
    const {equivalentUnitGroups, progressChatbot, uniqueProgress} = document;
    if (uniqueProgress && selectUniqueCourseEligibility(start)) {
      const courseCrowns = uniqueProgress[start.auth.nativeLanguage] ?? {};
      dispatch(fetchCourseCrowns(courseCrowns));
      dispatch(
        shapeCourseCrowns({
          courseCrowns,
          isSpeakingEnabled: selectHasSpeakingEnabled(start),
          languageFeature: start.global.languageCourses[language],
        }),
      );
    }
    if (goal?.weekNumber) dispatch(userPreferenceActions.setWeekNumber(goal.weekNumber));
    if (goal?.weeklyGraphData) dispatch(userPreferenceActions.setWeeklyGraph(goal.weeklyGraphData));
    if (progressChatbot) dispatch(fetchChatbotProgress(Object.keys(progressChatbot).map(Number)));
    if (progress) dispatch(fetchUnitCrowns(progress, isFull));
    if (lastCompletedLesson || (isFull && lastCompletedLesson === null)) {
      dispatch(setLastCompletedLesson(lastCompletedLesson));
    }
    if (isFull && equivalentUnitGroups) dispatch(setEquivalentUnitGroups(equivalentUnitGroups));
    dispatch(shapedAllLearntData());
    // A pushed part adds to the crowns that are stored.
    dispatch(updateUnitProgress(getState().profileProgress.unitCrowns));
    dispatch(updateTargetLanguageStats({bananas, coins}));
    if (progressAITutor) {
      dispatch(
        Object.keys(progressAITutor).length > 0
          ? syncAITutorProgress(progressAITutor)
          : resetAITutorProgress(),
      );
    }
  };
