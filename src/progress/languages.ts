import {BugTracker} from '@/backend/errors/bugTracker';
import {
  fetchUnitCrowns,
  nativeLanguageUpdated,
  setEquivalentUnitGroups,
  targetLanguageUpdated,
  usedLanguagesUpdated,
} from '@/store/learnerActions';
import {resetCourseData} from '@/store/resetCourseData';
import type {AppThunk} from '@/store/rootReducer';
import {
  selectCurrentUserData,
  selectIsUserLoggedIn,
  selectNativeLanguage,
  selectTargetLanguage,
} from '@/store/slices/auth';
import {contentDataActions} from '@/store/slices/contentData';
import {clearCourseWordpressData} from '@/store/slices/course';
import {grammarAndCultureActions} from '@/store/slices/grammarAndCulture';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {profileProgressActions} from '@/store/slices/profileProgress';
import {uiActions} from '@/store/slices/ui';
import {backendFor, writeToBackend} from './backendWrite';
import {updateTargetLanguageStats} from './languageStats';
import {recountCrowns} from './unitProgress';

export const saveUserLastTargetLanguage =
  (language: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(targetLanguageUpdated(language));
    const state = getState();
    if (!selectIsUserLoggedIn(state)) return;
    try {
      await backendFor(state)?.profile.updateTargetLanguage(language);
    } catch (error) {
      BugTracker.notify(error);
    }
  };

/** Changes the course: what belongs to the old one goes, what the learner has in the new one comes. */
export const updateTargetLanguage =
  (language: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {isAnonymous} = selectCurrentUserData(getState());
    void dispatch(saveUserLastTargetLanguage(language));
    // Before the progress comes, for this also empties the AI tutor's.
    dispatch(resetCourseData());
    if (isAnonymous) return;
    dispatch(fetchUnitCrowns({}, true));
    dispatch(recountCrowns());
    dispatch(updateTargetLanguageStats({bananas: 0, coins: 0}));
    dispatch(uiActions.setSyncedProgressKey(null));
    dispatch(setEquivalentUnitGroups([]));
    dispatch(profileProgressActions.setLastCompletedLesson(null));
    const {syncUserLanguageProgress} = await import('./sync/syncUserLanguageProgress');
    // Another course may have been chosen before this code came.
    if (selectTargetLanguage(getState()) !== language) return;
    await dispatch(syncUserLanguageProgress(language, null));
  };

/** Texts in the learner's language are part of all content, so a new language needs new content. */
export const updateNativeLanguage =
  (language: string): AppThunk =>
  (dispatch, getState) => {
    const previous = selectNativeLanguage(getState());
    dispatch(resetCourseData({isSameCourse: true}));
    if (language !== previous) {
      dispatch(contentDataActions.resetContentData());
      dispatch(offlineContentActions.setDownloadedUnits([]));
      dispatch(offlineContentActions.setDownloadedReviewVocab([]));
    }
    dispatch(nativeLanguageUpdated(language));
    dispatch(grammarAndCultureActions.clearWordpressData());
    dispatch(clearCourseWordpressData());
  };

/** Adds a language to those that the learner counts as learned. */
export const updateUserUsedLanguagesIds =
  (usedLanguages: string[], language: string): AppThunk<Promise<void>> =>
  async dispatch => {
    const languages = [...new Set([...usedLanguages, language])];
    dispatch(usedLanguagesUpdated(languages));
    dispatch(writeToBackend(({profile}) => profile.updateUsedLanguagesIds(languages)));
  };
