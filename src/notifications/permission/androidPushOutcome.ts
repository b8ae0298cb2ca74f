import type {PermissionStatus} from '@/platform/system/permissions';

export type PushAskOutcome = {
  result: 'allowed' | 'not_allowed' | 'dismissed';
  /** Whether the system showed its question. */
  promptShown: boolean;
  via?: 'settings';
};

/** What can be known of a question that Android was asked to put. */
export type AndroidPushAskReading = {
  status: PermissionStatus;
  /** Whether the system would ask again after a refusal: its answer before the request, and after. */
  canAskBefore: boolean;
  canAskAfter: boolean;
  isKnownBlocked: boolean;
  requestDurationMs: number;
};

/** Nobody reads and answers a question faster: no question was shown. */
const ANDROID_NO_DIALOG_MAX_MS = 500;

/** Android says only whether the permission is there; what the learner did has to be concluded. */
export function classifyAndroidPushResult(reading: AndroidPushAskReading): PushAskOutcome {
  const {status, canAskBefore, canAskAfter, isKnownBlocked, requestDurationMs} = reading;
  if (status === 'granted') return {promptShown: true, result: 'allowed'};
  if (isKnownBlocked && !canAskBefore) return {promptShown: false, result: 'not_allowed'};
  // A refusal always changes the answer: the first one to yes, the second one to no.
  if (canAskBefore !== canAskAfter) return {promptShown: true, result: 'not_allowed'};
  if (!canAskBefore && requestDurationMs < ANDROID_NO_DIALOG_MAX_MS) {
    return {promptShown: false, result: 'not_allowed'};
  }
  return {promptShown: true, result: 'dismissed'};
}

/** Whether this outcome shows that the system will not ask any more. */
export function isAndroidPushNowBlocked(reading: AndroidPushAskReading): boolean {
  const {status, canAskBefore, canAskAfter, isKnownBlocked, requestDurationMs} = reading;
  if (status === 'granted' || canAskAfter || (isKnownBlocked && !canAskBefore)) return false;
  return canAskBefore || requestDurationMs < ANDROID_NO_DIALOG_MAX_MS;
}
