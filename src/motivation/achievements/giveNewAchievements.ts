import {selectShapedContentProgress} from '@/content/selectors/unitContent';
import {unitNumber} from '@/lib/unitIds';
import {updateAchievement} from '@/progress/achievements';
import {selectCurrentStreak} from '@/progress/streak/streakReaders';
import {selectBadgeCrowns} from '@/progress/unitProgress';
import type {AppThunk} from '@/store/rootReducer';
import {selectAchievements} from '@/store/slices/achievements';
import {selectCurrentUserID} from '@/store/slices/auth';
import {profileSelectors} from '@/store/slices/profile';
import {findNewAchievements} from './achievementRules';

/** Gives the learner the badges that they have earned by now, the last one perhaps in this unit. */
export const giveNewAchievements =
  (unit?: string): AppThunk<string[]> =>
  (dispatch, getState) => {
    const state = getState();
    const [, fullCrowns] = selectShapedContentProgress(state);
    const facts = {
      bananas: profileSelectors.selectBananas(state),
      streak: selectCurrentStreak(state),
      unitCrowns: unit ? selectBadgeCrowns(state, unitNumber(unit)) : undefined,
      fullCrowns,
    };
    const names = findNewAchievements(facts, selectAchievements(state), selectCurrentUserID(state));
    if (names.length > 0) dispatch(updateAchievement(names, true));
    return names;
  };
