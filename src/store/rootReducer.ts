import {type Action, combineReducers, type ThunkAction, type ThunkDispatch} from '@reduxjs/toolkit';
import {loginUserSuccess} from './learnerActions';
import {achievementsReducer} from './slices/achievements';
import {aiTutorReducer} from './slices/aiTutor';
import {authAndUserIdentityReducer} from './slices/auth';
import {challengeReducer} from './slices/challenge';
import {chatbotReducer} from './slices/chatbot';
import {remoteConfigsReducer} from './slices/configs';
import {contentDataReducer} from './slices/contentData';
import {courseReducer} from './slices/course';
import {currentStreakReducer} from './slices/currentStreak';
import {curriculumReducer} from './slices/curriculum';
import {datedPlan2636Reducer} from './slices/datedPlan2636';
import {globalReducer} from './slices/global';
import {grammarAndCultureReducer} from './slices/grammarAndCulture';
import {LEADERBOARD_INITIAL_STATE, leaderBoardReducer} from './slices/leaderBoard';
import {lessonRecipesReducer} from './slices/lessonRecipes';
import {localSettingsReducer} from './slices/localSettings';
import {offlineContentReducer} from './slices/offlineContent';
import {offlineModeReducer} from './slices/offlineMode';
import {onboardingChecklistReducer} from './slices/onboardingChecklist';
import {otherCoursesReducer} from './slices/otherCourses';
import {PROFILE_INITIAL_STATE, profileReducer} from './slices/profile';
import {profileProgressReducer} from './slices/profileProgress';
import {REMINDER_INITIAL_STATE, reminderReducer} from './slices/reminder';
import {reviewsReducer} from './slices/reviews';
import {saveToFavoriteReducer} from './slices/saveToFavorite';
import {scriptContentReducer} from './slices/scriptContent';
import {storageReducer} from './slices/storage';
import {streakSaverReducer} from './slices/streakSaver';
import {termsToPracticeReducer} from './slices/termsToPractice';
import {uiReducer} from './slices/ui';
import {USER_PREFERENCE_INITIAL_STATE, userPreferenceReducer} from './slices/userPreference';

const slicesReducer = combineReducers({
  achievements: achievementsReducer,
  aiTutor: aiTutorReducer,
  auth: authAndUserIdentityReducer,
  challenge: challengeReducer,
  chatbot: chatbotReducer,
  configs: remoteConfigsReducer,
  contentData: contentDataReducer,
  course: courseReducer,
  currentStreak: currentStreakReducer,
  curriculum: curriculumReducer,
  datedPlan2636: datedPlan2636Reducer,
  global: globalReducer,
  grammarAndCulture: grammarAndCultureReducer,
  leaderBoard: leaderBoardReducer,
  lessonRecipes: lessonRecipesReducer,
  localSettings: localSettingsReducer,
  offlineContent: offlineContentReducer,
  offlineMode: offlineModeReducer,
  onboardingChecklist: onboardingChecklistReducer,
  otherCourses: otherCoursesReducer,
  profile: profileReducer,
  profileProgress: profileProgressReducer,
  reminder: reminderReducer,
  reviews: reviewsReducer,
  saveToFavorite: saveToFavoriteReducer,
  scriptContent: scriptContentReducer,
  storage: storageReducer,
  streakSaver: streakSaverReducer,
  termsToPractice: termsToPracticeReducer,
  ui: uiReducer,
  userPreference: userPreferenceReducer,
});

export type RootState = ReturnType<typeof slicesReducer>;
/** What the device keeps of it. */
export type PersistedRootState = Omit<RootState, 'ui' | 'storage'> & {
  storage: Omit<RootState['storage'], 'azure'>;
};

/**
 * A logout leaves points and settings on the device, where the same learner finds them again. When
 * somebody else signs in, they go; what a newcomer has chosen before the sign-up stays.
 */
function forgetPreviousLearner(state: RootState): RootState {
  const {isMarketingEmailOn} = state.userPreference;
  const {isScheduledNotificationsEnabled, scheduleNotificationsReminder} = state.reminder;
  return {
    ...state,
    curriculum: {...state.curriculum, selectedLevelIds: {}},
    leaderBoard: LEADERBOARD_INITIAL_STATE,
    profile: PROFILE_INITIAL_STATE,
    reminder: {
      ...state.reminder,
      scheduleNotificationsReminder: isScheduledNotificationsEnabled
        ? scheduleNotificationsReminder
        : REMINDER_INITIAL_STATE.scheduleNotificationsReminder,
    },
    userPreference: {...USER_PREFERENCE_INITIAL_STATE, isMarketingEmailOn},
  };
}

/** All state that screens show. Every key but `ui` is kept on the device. */
export const rootReducer: typeof slicesReducer = (state, action) => {
  const previous = state?.auth?.lastLearnerID;
  const isSomebodyElse =
    loginUserSuccess.match(action) && !!previous && previous !== action.payload.uid;
  const known = isSomebodyElse ? forgetPreviousLearner(state as RootState) : state;
  return slicesReducer(known, action);
};

export type AppDispatch = ThunkDispatch<RootState, undefined, Action>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, Action>;
