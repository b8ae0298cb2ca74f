import {RESULT_MODE} from '@/lib/constants';
import type {GameType} from '@/lib/gameTypes';
import {randomId} from '@/platform/device/randomId';
import type {RecordedResult} from '@/result/recording/recordResult';
import {keepResult, recordOnce} from '@/result/recording/unrecordedResult';
import type {AppThunk} from '@/store/rootReducer';

/** Points without a lesson. The day on which they were earned counts for the streak. */
export const awardBananaPoints =
  (gameType: GameType, points: number, finishedAtUtc = Date.now()): AppThunk =>
  dispatch => {
    const result: RecordedResult = {
      attemptId: randomId(),
      gameType,
      mode: RESULT_MODE.NONE,
      mistakes: 0,
      correctAnswers: [],
      incorrectAnswers: [],
      bananaPoints: points,
      finishedAtUtc,
      lessonName: null,
    };
    dispatch(keepResult(result));
    // A failure is in the error reports by then, and there is nothing to take back.
    dispatch(recordOnce(result)).catch(() => {});
  };
