import {createAction, createReducer, original} from '@reduxjs/toolkit';
import type {FirestoreOperation} from '@/backend/firestoreOperation';
import type {RecordedResult} from '@/result/recording/recordResult';
import {updatedUserData} from '../learnerActions';

export const OFFLINE_MODE_ACTION = {
  UPDATE_UNIT_STATUS: 'offline_mode/update_unit_status',
  SET_UNITS: 'offline_mode/set_units',
  DOWNLOAD_ALL: 'offline_mode/download_all',
  RESET_DOWNLOAD: 'offline_mode/reset_download',
  UPDATE_ANALYTICS: 'offline_mode/update_analytics',
  RESET_ANALYTICS: 'offline_mode/reset_analytics',
  UPDATE_DATABASE: 'offline_mode/database_operations',
  REMOVE_DATABASE_OPERATION: 'offline_mode/remove_database_operation',
  RESET_DATABASE: 'offline_mode/reset_database',
  UPDATE_CURRENT_USER_LEADER_BOARD: 'offline_mode/update_current_user_leader_board',
  KEEP_RESULT: 'offline_mode/keep_result',
  FORGET_RESULT: 'offline_mode/forget_result',
  UPDATE_DOWNLOAD_COMPLETED_EVENT_PENDING: 'offline_mode/update_download_completed_event_pending',
} as const;

/** The assumed download size of one unit. */
export const UNIT_SIZE_MB = 3.5;

export type UnitStatus = 'pending' | 'downloading' | 'completed' | 'failed';
export type UnitDownloadStatus = {
  status: UnitStatus;
  progress: number;
  retryCount: number;
  /** Of the last failed attempt; it stays through later successes. */
  error?: string;
  lastAttempt?: number;
};
export type UnitDownloads = Record<string, UnitDownloadStatus>;
export type UnitCategory = 'normal' | 'unique' | 'chatbot';

export type QueuedAnalyticsEvent = {
  eventName?: string;
  parameter?: Record<string, unknown>;
  userProperties?: Record<string, unknown>;
  /** Who caused the event; missing while signed out or anonymous. */
  uid?: string;
};
/** The learner's total, and what a single session added to it. */
export type LeaderBoardPoints = {allTime: number; daily: number};

type WaitingLeaderBoardEntry = {
  bananas: LeaderBoardPoints;
  photoURL: string;
  targetLanguage: string;
  uid: string;
  userName: string;
};

/** What the learner has finished and sees as earned, before it is part of their progress. */
export type UnrecordedResult = {
  uid: string;
  targetLanguage: string;
  result: RecordedResult;
};

type OfflineModeState = {
  normalUnits: UnitDownloads;
  uniqueUnits: UnitDownloads;
  chatbotUnits: UnitDownloads;
  isDownloadAll: boolean;
  isDownloadCompletedEventPending: boolean;
  /** What waits for the internet, oldest first. */
  analytics: QueuedAnalyticsEvent[];
  databaseOperations: FirestoreOperation[];
  currentUserLeaderBoard: WaitingLeaderBoardEntry | null;
  unrecordedResults: UnrecordedResult[];
};

export const OFFLINE_MODE_INITIAL_STATE: OfflineModeState = {
  normalUnits: {},
  uniqueUnits: {},
  chatbotUnits: {},
  isDownloadAll: false,
  isDownloadCompletedEventPending: true,
  analytics: [],
  databaseOperations: [],
  currentUserLeaderBoard: null,
  unrecordedResults: [],
};

export const updateUnitStatus = createAction(
  OFFLINE_MODE_ACTION.UPDATE_UNIT_STATUS,
  (category: UnitCategory, unitId: string, status: UnitStatus, error?: string) => ({
    payload: {category, unitId, status, error},
  }),
);
export const setUnits = createAction<Partial<OfflineModeState>>(OFFLINE_MODE_ACTION.SET_UNITS);
export const downloadAllUnits = createAction<boolean>(OFFLINE_MODE_ACTION.DOWNLOAD_ALL);
export const resetAllDownloadedUnits = createAction(OFFLINE_MODE_ACTION.RESET_DOWNLOAD);
export const updateAnalytics = createAction<QueuedAnalyticsEvent>(
  OFFLINE_MODE_ACTION.UPDATE_ANALYTICS,
);
export const resetAnalytics = createAction(OFFLINE_MODE_ACTION.RESET_ANALYTICS);
export const updateDatabase = createAction<FirestoreOperation>(OFFLINE_MODE_ACTION.UPDATE_DATABASE);
/** Takes the very record of the list, so that an equal one queued meanwhile stays. */
export const removeDatabaseOperation = createAction<FirestoreOperation>(
  OFFLINE_MODE_ACTION.REMOVE_DATABASE_OPERATION,
);
export const resetDatabase = createAction(OFFLINE_MODE_ACTION.RESET_DATABASE);
export const updateCurrentUserLeaderBoardOfflineMode = createAction<WaitingLeaderBoardEntry | null>(
  OFFLINE_MODE_ACTION.UPDATE_CURRENT_USER_LEADER_BOARD,
);
export const unrecordedResultKept = createAction<UnrecordedResult>(OFFLINE_MODE_ACTION.KEEP_RESULT);
/** With the id of the attempt. */
export const unrecordedResultForgotten = createAction<string>(OFFLINE_MODE_ACTION.FORGET_RESULT);
export const updateDownloadCompletedEventPending = createAction<boolean>(
  OFFLINE_MODE_ACTION.UPDATE_DOWNLOAD_COMPLETED_EVENT_PENDING,
);

function forgetResult(state: OfflineModeState, attemptId?: string): void {
  const index = state.unrecordedResults.findIndex(({result}) => result.attemptId === attemptId);
  if (index >= 0) state.unrecordedResults.splice(index, 1);
}

const PENDING: Readonly<UnitDownloadStatus> = {status: 'pending', progress: 0, retryCount: 0};
const MAPS = {normal: 'normalUnits', unique: 'uniqueUnits', chatbot: 'chatbotUnits'} as const;

export const offlineModeReducer = createReducer(OFFLINE_MODE_INITIAL_STATE, on => {
  on.addCase(updateUnitStatus, (state, {payload: {category, unitId, status, error}}) => {
    const units = state[MAPS[category]];
    const entry: UnitDownloadStatus = {...(units[unitId] ?? PENDING), status};
    if (error) {
      entry.error = error;
    }
    if (status === 'downloading') {
      entry.lastAttempt = Date.now();
    }
    units[unitId] = entry;
  });
  on.addCase(setUnits, (state, {payload}) => {
    Object.assign(state, payload);
  });
  on.addCase(downloadAllUnits, (state, {payload}) => {
    state.isDownloadAll = payload;
  });
  // The queues stay: what they hold has not been sent yet.
  on.addCase(resetAllDownloadedUnits, state => {
    for (const map of Object.values(MAPS)) {
      for (const unitId of Object.keys(state[map])) {
        state[map][unitId] = {...PENDING};
      }
    }
    state.isDownloadAll = false;
    state.isDownloadCompletedEventPending = true;
  });
  on.addCase(updateAnalytics, (state, {payload}) => {
    state.analytics.push(payload);
  });
  on.addCase(resetAnalytics, state => {
    state.analytics = [];
  });
  on.addCase(updateDatabase, (state, {payload}) => {
    state.databaseOperations.push(payload);
  });
  on.addCase(removeDatabaseOperation, (state, {payload}) => {
    const index = original(state)?.databaseOperations.indexOf(payload) ?? -1;
    if (index >= 0) state.databaseOperations.splice(index, 1);
  });
  on.addCase(resetDatabase, state => {
    state.databaseOperations = [];
  });
  on.addCase(updateCurrentUserLeaderBoardOfflineMode, (state, {payload}) => {
    state.currentUserLeaderBoard = payload;
  });
  on.addCase(unrecordedResultKept, (state, {payload}) => {
    forgetResult(state, payload.result.attemptId);
    state.unrecordedResults.push(payload);
  });
  on.addCase(unrecordedResultForgotten, (state, {payload}) => forgetResult(state, payload));
  // In the same change of the state, so that no end of the app can record it twice.
  on.addCase(updatedUserData, (state, {payload}) => forgetResult(state, payload?.attemptId));
  on.addCase(updateDownloadCompletedEventPending, (state, {payload}) => {
    state.isDownloadCompletedEventPending = payload;
  });
});
