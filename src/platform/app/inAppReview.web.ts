import {inspect} from '../browser/inspect.web';

/** There is no store to rate the app in; `vantuDevice.reviewRequests` tells when it was asked. */
const reviewRequests: Date[] = [];

export async function isReviewAvailable(): Promise<boolean> {
  return true;
}

export async function requestReview(): Promise<boolean> {
  reviewRequests.push(new Date());
  return true;
}

inspect({reviewRequests});
