import {type LanguageStats, languageStatsUpdated} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {profileActions} from '@/store/slices/profile';

/** Stores what the backend knows of the learner, or only the points and coins of one language. */
export const updateTargetLanguageStats =
  (stats: LanguageStats): AppThunk =>
  dispatch => {
    const {bananas, coins, coinsSpent} = stats;
    if (bananas !== undefined) dispatch(profileActions.setBananas(bananas));
    if (coins !== undefined) dispatch(profileActions.setCoins(coins));
    if (coinsSpent !== undefined) dispatch(profileActions.setCoinsSpent(coinsSpent));
    dispatch(languageStatsUpdated(stats));
  };
