/** The cloud functions that read the leaderboards and record points on them. */
export const FETCH_LEADER_BOARD = 'fetchLeaderBoard';
export const UPDATE_LEADER_BOARD = 'updateLeaderBoard';
