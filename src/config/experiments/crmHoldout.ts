import {updateUserProperties} from '@/config/analytics/logEvent';
import {isUserInExposedBucket} from './exposedBucket';

const HOLDOUT_PCT = 5;

/** Whether the learner is among those who get no campaigns, so that their effect can be measured. */
export function isCrmHoldoutUser(uid: string | null | undefined): boolean {
  return !!uid && isUserInExposedBucket(`crm_holdout:${uid}`, HOLDOUT_PCT);
}

export function syncCrmHoldoutTag(uid: string | null | undefined): void {
  if (uid) updateUserProperties({crm_holdout: isCrmHoldoutUser(uid)});
}
