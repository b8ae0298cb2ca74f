import {updateHasUserLearnedToday} from '@/progress/learnedToday';
import {updateProfileData} from '@/progress/updateProfileData';
import {isSignedIn, NO_LESSON, reportToLeaderBoards} from '@/result/recording/recordResult';
import type {AppThunk} from '@/store/rootReducer';

/** Points without a lesson. The day counts for the streak. */
export const awardBananaPoints =
  (points: number): AppThunk =>
  (dispatch, getState) => {
    const before = getState();
    if (isSignedIn(before)) dispatch(updateHasUserLearnedToday(true));
    // A failure is in the error reports by then, and there is nothing to take back.
    dispatch(updateProfileData({info: NO_LESSON, addedPoints: points})).catch(() => {});
    dispatch(reportToLeaderBoards(before, points));
  };
