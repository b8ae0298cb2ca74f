import {selectSpeakingGameAzureRateLimit} from '@/config/remote/selectors';
import type {RootState} from '@/store/rootReducer';
import {selectSpeakingGameUsage} from '@/store/slices/storage';

/** Whether the learner has spoken as often as one day allows. A raised limit counts at once. */
export function selectIsRateLimited(state: RootState): boolean {
  const {isRateLimitReached, currentSpeakingGameUsage} = selectSpeakingGameUsage(state);
  const limit = selectSpeakingGameAzureRateLimit(state);
  return isRateLimitReached && currentSpeakingGameUsage >= limit;
}
