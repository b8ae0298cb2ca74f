import {createAction, createReducer} from '@reduxjs/toolkit';
import {LEADER_BOARD_REDUCER_ACTION} from '../actionTypes';
import type {RootState} from '../rootReducer';
import {selectCurrentUserID} from './auth';

export type LeaderboardEntry = {
  bananas: number;
  photoURL: string;
  rank: number;
  uid: string;
  userName: string;
};

type LeaderBoardState = {
  allTime: LeaderboardEntry[];
  daily: LeaderboardEntry[];
  isFetchingLeaderBoard: boolean;
  monthly: LeaderboardEntry[];
};

export const LEADERBOARD_INITIAL_STATE: LeaderBoardState = {
  allTime: [],
  daily: [],
  isFetchingLeaderBoard: false,
  monthly: [],
};

export const fetchDailyLeaderBoard = createAction<LeaderboardEntry[]>(
  LEADER_BOARD_REDUCER_ACTION.FETCH_DAILY_LEADER_BOARD,
);
export const fetchMonthlyLeaderBoard = createAction<LeaderboardEntry[]>(
  LEADER_BOARD_REDUCER_ACTION.FETCH_MONTHLY_LEADER_BOARD,
);
export const fetchAllTimeLeaderBoard = createAction<LeaderboardEntry[]>(
  LEADER_BOARD_REDUCER_ACTION.FETCH_ALL_TIME_LEADER_BOARD,
);
export const fetchingLeaderBoardChanged = createAction<boolean>(
  LEADER_BOARD_REDUCER_ACTION.FETCHING_LEADERBOARD_DATA,
);
export const resetLeaderBoard = createAction(LEADER_BOARD_REDUCER_ACTION.RESET_LEADERBOARD_DATA);

export const leaderBoardReducer = createReducer(LEADERBOARD_INITIAL_STATE, on => {
  on.addCase(fetchDailyLeaderBoard, (state, {payload}) => {
    state.daily = payload;
  });
  on.addCase(fetchMonthlyLeaderBoard, (state, {payload}) => {
    state.monthly = payload;
  });
  on.addCase(fetchAllTimeLeaderBoard, (state, {payload}) => {
    state.allTime = payload;
  });
  on.addCase(fetchingLeaderBoardChanged, (state, {payload}) => {
    state.isFetchingLeaderBoard = payload;
  });
  on.addCase(resetLeaderBoard, () => LEADERBOARD_INITIAL_STATE);
});

export const getLeaderBoardState = (state: RootState) => state.leaderBoard;
export const selectDailyLeaderBoard = (state: RootState) => getLeaderBoardState(state).daily;
export const selectMonthlyLeaderBoard = (state: RootState) => getLeaderBoardState(state).monthly;
/** The learner's place this month; none before the first points. */
export const selectOwnMonthlyEntry = (state: RootState) =>
  selectMonthlyLeaderBoard(state).find(({uid}) => uid === selectCurrentUserID(state));
export const selectAllTimeLeaderBoard = (state: RootState) => getLeaderBoardState(state).allTime;
export const selectIsFetchingLeaderBoard = (state: RootState) =>
  getLeaderBoardState(state).isFetchingLeaderBoard;
