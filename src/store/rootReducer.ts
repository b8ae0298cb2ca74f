import {type Action, combineReducers, type ThunkAction, type ThunkDispatch} from '@reduxjs/toolkit';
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
import {leaderBoardReducer} from './slices/leaderBoard';
import {lessonRecipesReducer} from './slices/lessonRecipes';
import {localSettingsReducer} from './slices/localSettings';
import {offlineContentReducer} from './slices/offlineContent';
import {offlineModeReducer} from './slices/offlineMode';
import {onboardingChecklistReducer} from './slices/onboardingChecklist';
import {profileReducer} from './slices/profile';
import {profileProgressReducer} from './slices/profileProgress';
import {reminderReducer} from './slices/reminder';
import {reviewsReducer} from './slices/reviews';
import {saveToFavoriteReducer} from './slices/saveToFavorite';
import {scriptContentReducer} from './slices/scriptContent';
import {storageReducer} from './slices/storage';
import {streakSaverReducer} from './slices/streakSaver';
import {termsToPracticeReducer} from './slices/termsToPractice';
import {uiReducer} from './slices/ui';
import {userPreferenceReducer} from './slices/userPreference';

/** All state that screens show. Every key but `ui` is kept on the device. */
export const rootReducer = combineReducers({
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

export type RootState = ReturnType<typeof rootReducer>;
export type AppDispatch = ThunkDispatch<RootState, undefined, Action>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, Action>;
