import {unitNumber} from '@/lib/unitIds';
import {updateAchievement} from '@/progress/achievements';
import {selectCurrentStreak} from '@/progress/streak/streakReaders';
import type {AppThunk} from '@/store/rootReducer';
import {selectAchievements} from '@/store/slices/achievements';
import {selectCurrentUserID} from '@/store/slices/auth';
import {gatherAchievementFacts} from './achievementFacts';
import {findNewAchievements} from './achievementRules';

/** Gives the learner the badges that they have earned by now, the last one perhaps in this unit. */
export const giveNewAchievements =
  (unit?: string): AppThunk<string[]> =>
  (dispatch, getState) => {
    const state = getState();
    const facts = gatherAchievementFacts(
      state,
      selectCurrentStreak(state),
      unit ? unitNumber(unit) : undefined,
    );
    const names = findNewAchievements(facts, selectAchievements(state), selectCurrentUserID(state));
    if (names.length > 0) dispatch(updateAchievement(names, true));
    return names;
  };
