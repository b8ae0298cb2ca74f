import {BugTracker} from '@/backend/errors/bugTracker';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {addDaysToDateKey, getTodayDateKey} from '@/lib/dateKeys';
import {VantuWidget} from '@/platform/home-widget/widget';
import type {AppThunk} from '@/store/rootReducer';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {currentStreakSelectors} from '@/store/slices/currentStreak';
import {streakSaverSelectors} from '@/store/slices/streakSaver';
import {dateKeyOfLastPlayed} from './lastDayPlayed';

const SAVER_DAYS_SHOWN = 14;

export function saveDataToSharedStorage(key: string, value: unknown): void {
  try {
    VantuWidget?.setItem?.(key, JSON.stringify(value));
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** Gives the home-screen widget what it shows. Signed out, it keeps the last learner's streak. */
export const saveWidgetDataIfNeeded = (): AppThunk => (_dispatch, getState) => {
  const state = getState();
  const isUserLoggedIn = selectIsUserLoggedIn(state);
  saveDataToSharedStorage('isUserLoggedIn', isUserLoggedIn);
  if (isUserLoggedIn) {
    const currentStreak =
      currentStreakSelectors.selectNewCurrentStreakValue(state) ??
      currentStreakSelectors.selectCurrentStreakValue(state);
    const lastDayPlayed = dateKeyOfLastPlayed(
      currentStreakSelectors.selectNewDateLastPlayedValue(state),
      currentStreakSelectors.selectDateLastPlayedValue(state),
    );
    const {appliedDates = [], earnedStreakSaver = 0} =
      currentStreakSelectors.selectNewStreakSaver(state) ??
      streakSaverSelectors.selectStreakSaver(state);
    const firstDay = addDaysToDateKey(getTodayDateKey(), -SAVER_DAYS_SHOWN);
    saveDataToSharedStorage('currentStreak', currentStreak);
    saveDataToSharedStorage('lastDayPlayedISO', lastDayPlayed);
    saveDataToSharedStorage(
      'streakSaverDays',
      appliedDates.filter(day => day >= firstDay),
    );
    saveDataToSharedStorage('streakSaversAvailable', earnedStreakSaver);
  }
  try {
    VantuWidget?.reload?.();
  } catch (error) {
    BugTracker.notify(error);
  }
};

let latestQuestion = 0;

/** Tells analytics whether the learner has the widget. Of overlapping questions the last one counts. */
export async function syncHasWidgetUserProperty(): Promise<void> {
  const question = ++latestQuestion;
  try {
    if (!VantuWidget?.hasWidget) return;
    const has_widget = await VantuWidget.hasWidget();
    if (question === latestQuestion) updateUserProperties({has_widget});
  } catch (error) {
    BugTracker.notify(error);
  }
}
