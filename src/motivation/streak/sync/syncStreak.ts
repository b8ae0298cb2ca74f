import {BugTracker} from '@/backend/errors/bugTracker';
import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {sdk} from '@/backend/sdk/lifecycle';
import {repeatReadings} from '@/backend/sdk/writesOnTheWay';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getDeviceTimezone, getTodayDateKey} from '@/lib/dateKeys';
import {selectHasInFlightChallenge} from '@/motivation/challenges/challengeSelectors';
import {readAfterWrites} from '@/progress/sync/readAfterWrites';
import {syncUserProfile} from '@/progress/sync/syncUserProfile';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {streakSyncResolved} from '@/store/slices/challenge';

const FAILURE = 'StreakService: Failed to sync streak state';

/**
 * Has the backend bring the streak up to the device's present day: it spends savers on missed days,
 * or ends the streak.
 */
export const syncStreak = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const uid = selectCurrentUserID(getState());
  const client = sdk;
  // Without a client yet, the next occasion will do.
  if (!client) return;
  // The answer may come after midnight.
  const todayKey = getTodayDateKey();
  try {
    const streakReset = await askForReset(client);
    // The answer speaks of the learner who asked, whatever course they have chosen since.
    if (selectCurrentUserID(getState()) !== uid) return;

    dispatch(streakSyncResolved({streakReset, todayKey}));
    const targetLanguage = selectTargetLanguage(getState());
    if (streakReset || selectHasInFlightChallenge(getState())) {
      // The push channel may still be closed after a night. A reading that already runs has the old
      // streak, and would end a challenge for a day that a saver has just covered.
      repeatReadings();
      if (targetLanguage) dispatch(syncUserProfile(targetLanguage, null)).catch(BugTracker.notify);
    }
    if (streakReset) {
      dispatch(
        logEvent(
          AnalyticsEventName.RESET_STREAK,
          {current_streak_count: 0, last_streak: streakReset.lastStreak},
          {complete_lesson_today: false, current_streak: 0, streak_saver: 0, streak_saver_count: 0},
        ),
      );
    }
  } catch (error) {
    console.debug(FAILURE);
    BugTracker.notify(error instanceof Error ? error : new Error(FAILURE));
  }
};

/** Days learned offline count, too, before the streak is judged. */
async function askForReset(client: VantuDatabaseSDK) {
  let reset: {lastStreak: number} | null = null;
  return readAfterWrites(client, async () => {
    const reply = await client.streak.syncStreakState(getDeviceTimezone(), Date.now());
    // The question may be repeated, and the backend tells of a lost streak only once.
    reset = reply?.streakReset ?? reset;
    return reset;
  });
}
