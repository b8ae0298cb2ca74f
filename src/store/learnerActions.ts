import {createAction} from '@reduxjs/toolkit';
import {AUTH_REDUCER_ACTION, PROFILE_REDUCER_ACTION} from './actionTypes';
import {createFieldAction} from './createFieldAction';
import type {AchievementRecord} from './slices/achievements';
import type {CurrentUser} from './slices/auth';
import type {BackendStreaks} from './slices/currentStreak';
import type {EquivalentUnitGroup, SectionProgress, UnitCrowns} from './slices/profileProgress';
import type {StreakSaverState} from './slices/streakSaver';

/** What every finished lesson changes. */
export type LessonCompletion = {
  attemptId?: string;
  bananas?: number;
  chatbotProgress?: number;
  coins?: number;
  currentStreak?: number;
  /** Unix seconds. */
  dateLastPlayed?: number;
  isUniqueCourse?: boolean;
  longestStreak?: number;
  streakRecords?: string[];
  streakSaver?: Partial<StreakSaverState> | null;
  streaks?: BackendStreaks | null;
  unitCrowns?: {unit: number; lesson: number; crowns: number; wrongAnswers?: unknown} | null;
  usedLanguagesIds?: string[];
  weekNumber?: number;
  weeklyGraph?: number[];
};

/** What the backend knows of the learner, or only the points and coins of one language. */
export type LanguageStats = {
  achievements?: AchievementRecord[];
  bananas?: number;
  coins?: number;
  coinsSpent?: number;
  currentStreak?: number;
  dateLastPlayed?: number;
  longestStreak?: number;
  photoURL?: string;
  streakRecords?: string[];
  streakSaver?: Partial<StreakSaverState>;
  streaks?: BackendStreaks | null;
  usedLanguagesIds?: string[];
  userName?: string;
  uuid?: string;
  [setting: string]: unknown;
};

export const updatedUserData = createAction<LessonCompletion>(
  PROFILE_REDUCER_ACTION.UPDATE_USER_DATA,
);
export const languageStatsUpdated = createAction<LanguageStats>(
  PROFILE_REDUCER_ACTION.UPDATE_LANGUAGE_STATS,
);
/** Logout sends both, in this order; the learner's slices return to their start on either. */
export const clearUserData = createAction(PROFILE_REDUCER_ACTION.CLEAR_USER_DATA);
export const clearUserProfile = createAction(PROFILE_REDUCER_ACTION.RESET_USER_PROFILE);

export const fetchUnitCrowns = createAction(
  PROFILE_REDUCER_ACTION.FETCH_UNIT_CROWNS,
  (crowns: UnitCrowns | null | undefined, replace = false) => ({payload: {crowns, replace}}),
);
export const setEquivalentUnitGroups = createAction<EquivalentUnitGroup[] | undefined>(
  PROFILE_REDUCER_ACTION.SET_EQUIVALENT_UNIT_GROUPS,
);
export const fetchChatbotProgress = createAction<number[] | undefined>(
  PROFILE_REDUCER_ACTION.FETCH_CHATBOT_PROGRESS,
);
export const unitProgressUpdated = createAction<{
  unitProgress?: Record<string, number>;
  unitSectionProgress?: Record<string, SectionProgress>;
}>(PROFILE_REDUCER_ACTION.UPDATE_UNIT_PROGRESS);
export const shapedAllLearntData = createAction(PROFILE_REDUCER_ACTION.SHAPED_ALL_LEARNT_DATA);

export const achievementsUpdated = createAction<AchievementRecord[]>(
  PROFILE_REDUCER_ACTION.UPDATE_ACHIEVEMENT,
);

export const targetLanguageUpdated = createFieldAction<string>()(
  PROFILE_REDUCER_ACTION.UPDATE_TARGET_LANGUAGE,
  'targetLanguage',
);
export const nativeLanguageUpdated = createFieldAction<string>()(
  AUTH_REDUCER_ACTION.UPDATE_NATIVE_LANGUAGE,
  'nativeLanguage',
);
export const updateUUID = createFieldAction<string>()(
  PROFILE_REDUCER_ACTION.UPDATE_USER_UUID,
  'uuid',
);
export const userNameUpdated = createAction<string>(PROFILE_REDUCER_ACTION.UPDATE_USER_NAME);
export const photoUrlUpdated = createAction<string>(PROFILE_REDUCER_ACTION.UPDATE_PHOTO_URL);
export const updateUserReferrer = createAction<string>(PROFILE_REDUCER_ACTION.UPDATE_USER_REFERRER);
export const usedLanguagesUpdated = createAction<string[]>(
  PROFILE_REDUCER_ACTION.UPDATE_LANGUAGE_IDS,
);

export const loginUserSuccess = createAction<CurrentUser>(AUTH_REDUCER_ACTION.LOGIN_SUCCESS);
export const savedUserAuthentication = createAction(AUTH_REDUCER_ACTION.SAVE_AUTH);
export const logoutUserSuccess = createAction(AUTH_REDUCER_ACTION.LOGOUT_SUCCESS);
export const anonymousUserSuccess = createFieldAction<Partial<CurrentUser>>()(
  AUTH_REDUCER_ACTION.ANONYMOUS_SUCCESS,
  'userObject',
);
