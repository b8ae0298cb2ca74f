import {selectShapedContentProgress} from '@/content/selectors/unitContent';
import {selectBadgeCrowns} from '@/progress/unitProgress';
import type {RootState} from '@/store/rootReducer';
import {profileSelectors} from '@/store/slices/profile';
import type {AchievementFacts} from './achievementRules';

/** All that earns badges. `unit` is the number of the one whose crowns may complete it. */
export function gatherAchievementFacts(
  state: RootState,
  streak: number,
  unit?: number | string,
): AchievementFacts {
  const [, fullCrowns] = selectShapedContentProgress(state);
  return {
    bananas: profileSelectors.selectBananas(state),
    streak,
    unitCrowns: unit === undefined ? undefined : selectBadgeCrowns(state, unit),
    fullCrowns,
  };
}
