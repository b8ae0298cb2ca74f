import {z} from 'zod';
import {BugTracker} from '@/backend/errors/bugTracker';
import {ensureErrorType} from '@/backend/errors/ensureErrorType';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {
  fetchAllTimeLeaderBoard,
  fetchDailyLeaderBoard,
  fetchingLeaderBoardChanged,
  fetchMonthlyLeaderBoard,
  type LeaderboardEntry,
} from '@/store/slices/leaderBoard';
import type {LeaderBoardPoints} from '@/store/slices/offlineMode';
import {FETCH_LEADER_BOARD, UPDATE_LEADER_BOARD} from './callables';

const rowSchema = z
  .object({
    bananas: z.number(),
    photoURL: z.string().nullish(),
    rank: z.number(),
    uid: z.string().nullish(),
    userID: z.string().nullish(),
    userName: z.string().nullish(),
  })
  .transform(
    ({bananas, photoURL, rank, uid, userID, userName}): LeaderboardEntry => ({
      bananas,
      photoURL: photoURL ?? '',
      rank,
      uid: uid || userID || '',
      userName: userName ?? '',
    }),
  );
const listSchema = z
  .array(rowSchema)
  .nullish()
  .transform(rows => rows ?? []);
const answerSchema = z.object({daily: listSchema, monthly: listSchema, allTime: listSchema});

/** Fetches who earned most today, this month and in all. */
export const fetchLeaderBoardData =
  (targetLanguage: string, uid: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(fetchingLeaderBoardChanged(true));
    try {
      const {data} = await getHttpsCallableFunctionName(FETCH_LEADER_BOARD)({targetLanguage, uid});
      const now = getState();
      // Another course or learner may be open by now.
      const isWanted =
        selectTargetLanguage(now) === targetLanguage && selectCurrentUserID(now) === uid;
      if (data && isWanted) {
        const {daily, monthly, allTime} = answerSchema.parse(data);
        dispatch(fetchDailyLeaderBoard(daily));
        dispatch(fetchMonthlyLeaderBoard(monthly));
        dispatch(fetchAllTimeLeaderBoard(allTime));
      }
    } catch (error) {
      BugTracker.notify(error);
    }
    dispatch(fetchingLeaderBoardChanged(false));
  };

/** Reports the learner's points. Nobody waits for it; who is offline keeps them for later. */
export function updateAllLeaderBoards(
  targetLanguage: string,
  userName: string,
  bananas: LeaderBoardPoints,
  photoURL: string,
  uid: string,
): void {
  const report = (error: unknown) => BugTracker.notify(ensureErrorType(error));
  try {
    getHttpsCallableFunctionName(UPDATE_LEADER_BOARD)({
      bananas,
      photoURL,
      targetLanguage,
      uid,
      userName,
    }).catch(report);
  } catch (error) {
    report(error);
  }
}
