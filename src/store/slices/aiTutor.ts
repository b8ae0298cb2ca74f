import {createAction, createReducer} from '@reduxjs/toolkit';
import {resetData} from './chatbot';

export const AI_TUTOR_ACTION = {
  COMPLETE_ONBOARDING: 'complete_onboarding',
  SET_LEARNING_PREFERENCE: 'set_learning_preference',
  FETCH_LESSONS: 'fetch_lessons',
  FETCH_LESSONS_SUCCESS: 'fetch_lessons_success',
  FETCH_LESSONS_FAILURE: 'fetch_lessons_failure',
  UPDATE_SINGLE_LESSON: 'update_single_lesson',
  UPDATE_MULTIPLE_LESSONS: 'update_multiple_lessons',
  UPDATE_LESSON_HASH: 'update_lesson_hash',
  SET_LESSON_LIST: 'set_lesson_list',
  LESSON_START_REQUEST: 'lesson_start_request',
  LESSON_START_SUCCESS: 'lesson_start_success',
  LESSON_START_FAILURE: 'lesson_start_failure',
  LESSON_COMPLETE: 'lesson_complete',
  UPDATE_LESSON_PROGRESS: 'update_lesson_progress',
  SYNC_PROGRESS: 'sync_progress',
  RESET_PROGRESS: 'reset_progress',
  UPDATE_SESSION_STATE: 'update_session_state',
  CLEAR_SESSION: 'clear_session',
  ADD_CONVERSATION_MESSAGE: 'add_conversation_message',
  UPDATE_PREFERENCES: 'update_preferences',
  SET_RESTRICTED_LESSONS: 'set_restricted_lessons',
  RESET_DATA: 'reset_data',
} as const;

export type AITutorLesson = {
  content: {title: string; order?: number; [field: string]: unknown};
  lessonId: string;
  metadata: {language: string; lessonId: string};
};
export type StoredAITutorLesson = {lesson: AITutorLesson; downloadURL: string};
/** `unitStorageId` is missing for lessons whose id names their unit. */
export type AITutorLessonListEntry = {id: string; unitStorageId?: string};
export type AITutorLessonProgress = {completed: boolean; completedAt: number; crown: number};
export type AITutorSession = {
  lessonId?: string;
  roomName?: string;
  connectionState?: string;
  [field: string]: unknown;
};
export type AITutorLearningPreference = 'speaking' | 'reading' | 'listening' | 'mixed';
export type AITutorPreferences = {
  autoPlayAIVoice: boolean;
  showTranscription: boolean;
  speechSpeed: number;
};

export type AITutorState = {
  completedLessons: string[];
  /** By storage path of the lesson's file. */
  contentHashes: Record<string, string>;
  currentSession: AITutorSession | null;
  downloadedLessons: string[];
  hasCompletedOnboarding: boolean;
  isFetchingLessons: boolean;
  learningPreference: AITutorLearningPreference | null;
  lessonListByLanguage: Record<string, AITutorLessonListEntry[]>;
  lessonProgress: Record<string, AITutorLessonProgress>;
  /** By language and lesson id, "th_u0101". */
  lessonURLs: Record<string, string>;
  lessons: AITutorLesson[];
  preferences: AITutorPreferences;
  restrictedLessons: unknown[];
};

export const AI_TUTOR_INITIAL_STATE: AITutorState = {
  completedLessons: [],
  contentHashes: {},
  currentSession: null,
  downloadedLessons: [],
  hasCompletedOnboarding: false,
  isFetchingLessons: false,
  learningPreference: null,
  lessonListByLanguage: {},
  lessonProgress: {},
  lessonURLs: {},
  lessons: [],
  preferences: {autoPlayAIVoice: true, showTranscription: true, speechSpeed: 1},
  restrictedLessons: [],
};

const ACTION = AI_TUTOR_ACTION;

export const completeAITutorOnboarding = createAction(ACTION.COMPLETE_ONBOARDING, () => ({
  payload: true,
}));
export const setAITutorLearningPreference = createAction<AITutorLearningPreference | null>(
  ACTION.SET_LEARNING_PREFERENCE,
);
export const aiTutorLessonsFetchStarted = createAction(ACTION.FETCH_LESSONS);
export const aiTutorLessonsFetched = createAction(ACTION.FETCH_LESSONS_SUCCESS);
export const aiTutorLessonsFetchFailed = createAction<unknown>(ACTION.FETCH_LESSONS_FAILURE);
export const updateSingleAITutorLesson = createAction<StoredAITutorLesson>(
  ACTION.UPDATE_SINGLE_LESSON,
);
export const updateMultipleAITutorLessons = createAction<{lessons: StoredAITutorLesson[]}>(
  ACTION.UPDATE_MULTIPLE_LESSONS,
);
export const setAITutorLessonList = createAction<{
  contentHashes: Record<string, string>;
  language: string;
  lessonList: AITutorLessonListEntry[];
}>(ACTION.SET_LESSON_LIST);
export const aiTutorLessonStartRequested = createAction(ACTION.LESSON_START_REQUEST);
export const aiTutorLessonStarted = createAction<{lesson: AITutorLesson}>(
  ACTION.LESSON_START_SUCCESS,
);
export const aiTutorLessonStartFailed = createAction<unknown>(ACTION.LESSON_START_FAILURE);
export const aiTutorLessonCompleted = createAction<{
  lessonId: string;
  completedAt: number;
  crown: number;
}>(ACTION.LESSON_COMPLETE);
export const updateLessonProgress = createAction(
  ACTION.UPDATE_LESSON_PROGRESS,
  (lessonId: string, crown: number) => ({payload: {crown, lessonId}}),
);
export const syncAITutorProgress = createAction<
  Record<string, Partial<AITutorLessonProgress>> | undefined
>(ACTION.SYNC_PROGRESS);
export const resetAITutorProgress = createAction(ACTION.RESET_PROGRESS);
export const updateSessionState = createAction<Partial<AITutorSession>>(
  ACTION.UPDATE_SESSION_STATE,
);
export const clearSession = createAction(ACTION.CLEAR_SESSION);
export const addConversationMessage = createAction<unknown>(ACTION.ADD_CONVERSATION_MESSAGE);

const addOnce = (ids: string[], id: string) => {
  if (!ids.includes(id)) {
    ids.push(id);
  }
};

function rememberFile(state: AITutorState, {lesson, downloadURL}: StoredAITutorLesson) {
  addOnce(state.downloadedLessons, lesson.lessonId);
  state.lessonURLs[`${lesson.metadata.language}_${lesson.lessonId}`] = downloadURL;
}

/** Whether what is stored already knows of this completion or of a later one. */
const isCompletedSince = (
  stored: AITutorLessonProgress | undefined,
  completedAt: number,
): boolean => stored?.completed === true && stored.completedAt >= completedAt;

/** The lesson keeps its best crown. */
function recordCompletion(
  state: AITutorState,
  lessonId: string,
  completedAt: number,
  crown: number,
) {
  addOnce(state.completedLessons, lessonId);
  const best = Math.max(state.lessonProgress[lessonId]?.crown ?? 0, crown);
  state.lessonProgress[lessonId] = {completed: true, completedAt, crown: best};
}

export const aiTutorReducer = createReducer(AI_TUTOR_INITIAL_STATE, on => {
  on.addCase(completeAITutorOnboarding, state => {
    state.hasCompletedOnboarding = true;
  });
  on.addCase(setAITutorLearningPreference, (state, {payload}) => {
    state.learningPreference = payload;
  });
  on.addCase(aiTutorLessonsFetchStarted, state => {
    state.isFetchingLessons = true;
  });
  on.addCase(aiTutorLessonsFetched, state => {
    state.isFetchingLessons = false;
  });
  on.addCase(aiTutorLessonsFetchFailed, state => {
    state.isFetchingLessons = false;
  });
  on.addCase(updateSingleAITutorLesson, (state, {payload}) => {
    rememberFile(state, payload);
    state.lessons = state.lessons.filter(({lessonId}) => lessonId !== payload.lesson.lessonId);
    state.lessons.push(payload.lesson);
  });
  on.addCase(updateMultipleAITutorLessons, (state, {payload}) => {
    for (const stored of payload.lessons) {
      rememberFile(state, stored);
      const index = state.lessons.findIndex(({lessonId}) => lessonId === stored.lesson.lessonId);
      state.lessons[index < 0 ? state.lessons.length : index] = stored.lesson;
    }
  });
  on.addCase(setAITutorLessonList, (state, {payload}) => {
    Object.assign(state.contentHashes, payload.contentHashes);
    state.lessonListByLanguage[payload.language] = payload.lessonList;
  });
  on.addCase(aiTutorLessonStartFailed, state => {
    state.currentSession = null;
  });
  on.addCase(aiTutorLessonCompleted, (state, {payload: {lessonId, completedAt, crown}}) => {
    if (isCompletedSince(state.lessonProgress[lessonId], completedAt)) {
      return;
    }
    state.currentSession = null;
    recordCompletion(state, lessonId, completedAt, crown);
  });
  on.addCase(updateLessonProgress, (state, {payload: {lessonId, crown}}) => {
    const stored = state.lessonProgress[lessonId] ?? {completed: false, completedAt: 0};
    state.lessonProgress[lessonId] = {...stored, crown};
  });
  on.addCase(syncAITutorProgress, (state, {payload}) => {
    for (const [lessonId, entry] of Object.entries(payload ?? {})) {
      const stored = state.lessonProgress[lessonId];
      const completedAt = entry.completedAt ?? 0;
      const crown = entry.crown ?? 0;
      if (isCompletedSince(stored, completedAt)) {
        addOnce(state.completedLessons, lessonId);
      } else if (entry.completed) {
        recordCompletion(state, lessonId, completedAt, crown);
      } else if (!stored) {
        state.lessonProgress[lessonId] = {completed: false, completedAt, crown};
      }
    }
  });
  on.addCase(resetAITutorProgress, state => {
    state.completedLessons = [];
    state.lessonProgress = {};
  });
  on.addCase(updateSessionState, (state, {payload}) => {
    if (state.currentSession && typeof payload === 'object') {
      Object.assign(state.currentSession, payload);
    }
  });
  on.addCase(clearSession, state => {
    state.currentSession = null;
  });
  on.addCase(
    ACTION.UPDATE_PREFERENCES,
    (
      state,
      action: {type: typeof ACTION.UPDATE_PREFERENCES; payload: Partial<AITutorPreferences>},
    ) => {
      Object.assign(state.preferences, action.payload);
    },
  );
  on.addCase(
    ACTION.SET_RESTRICTED_LESSONS,
    (state, action: {type: typeof ACTION.SET_RESTRICTED_LESSONS; payload: unknown[]}) => {
      state.restrictedLessons = action.payload;
    },
  );
  on.addCase(resetData, (state, {payload}) =>
    payload?.isSameCourse
      ? state
      : {...AI_TUTOR_INITIAL_STATE, hasCompletedOnboarding: state.hasCompletedOnboarding},
  );
});
