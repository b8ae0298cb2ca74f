import {isAvailableAsync, requestReview as requestStoreReview} from 'expo-store-review';

export function isReviewAvailable(): Promise<boolean> {
  return isAvailableAsync();
}

/**
 * Shows the store's rating dialog. True when the flow ran: the store decides by itself whether
 * the learner sees the dialog, and never tells.
 */
export async function requestReview(): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  await requestStoreReview();
  return true;
}
