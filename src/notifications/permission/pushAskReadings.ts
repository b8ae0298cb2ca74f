import {BugTracker} from '@/backend/errors/bugTracker';
import {checkPermission, type PermissionStatus} from '@/platform/system/permissions';
import {classifyAndroidPushResult, isAndroidPushNowBlocked} from './androidPushOutcome';
import {logPushAskOsResult} from './pushAskEvents';
import type {PushAskMark} from './pushAskMarks';
import {
  canAndroidStillShowPushDialog,
  clearAndroidPushBlocked,
  hasAndroidPushDialog,
  isAndroidPushBlocked,
  markAndroidPushBlocked,
  POST_NOTIFICATIONS,
} from './pushPermission';

// What the system's question has brought, for analytics alone: a question that no prompt of the app
// has led to is not reported, and no failure in here keeps the learner from an answer.

async function guarded<Value>(read: () => Promise<Value>): Promise<Value | null> {
  try {
    return await read();
  } catch (error) {
    BugTracker.notify(error);
    return null;
  }
}

type BeforeIOS = {isPromptShown: boolean; mark: PushAskMark};

/** An iPhone asks once; whoever has answered sees nothing. */
export const readIOSPushAskBefore = (mark: PushAskMark | null): Promise<BeforeIOS | null> =>
  guarded(async () =>
    mark ? {isPromptShown: (await checkPermission(POST_NOTIFICATIONS)) === 'denied', mark} : null,
  );

export function logIOSPushAskResult(before: BeforeIOS | null, isGranted: boolean): void {
  if (!before) return;
  const result = isGranted ? 'allowed' : 'not_allowed';
  logPushAskOsResult(before.mark, {promptShown: before.isPromptShown, result});
}

type BeforeAndroid = {canAskBefore: boolean; mark: PushAskMark};

export const readAndroidPushAskBefore = (mark: PushAskMark | null): Promise<BeforeAndroid | null> =>
  guarded(async () =>
    mark
      ? {canAskBefore: hasAndroidPushDialog && (await canAndroidStillShowPushDialog()), mark}
      : null,
  );

export async function logAndroidPushAskResult(
  before: BeforeAndroid | null,
  request: {status: PermissionStatus; requestDurationMs: number},
): Promise<void> {
  if (!before) return;
  const {canAskBefore, mark} = before;
  const isGranted = request.status === 'granted';
  if (!hasAndroidPushDialog) {
    // Older phones never ask: there the system settings alone decide.
    logPushAskOsResult(mark, {promptShown: false, result: isGranted ? 'allowed' : 'not_allowed'});
    return;
  }
  const outcome = await guarded(async () => {
    if (canAskBefore || isGranted) clearAndroidPushBlocked();
    const reading = {
      ...request,
      canAskBefore,
      canAskAfter: await canAndroidStillShowPushDialog(),
      isKnownBlocked: isAndroidPushBlocked(),
    };
    if (isAndroidPushNowBlocked(reading)) markAndroidPushBlocked();
    return classifyAndroidPushResult(reading);
  });
  if (outcome) logPushAskOsResult(mark, outcome);
}

export function logAndroidPushAlreadyAllowed(mark: PushAskMark | null): void {
  if (!mark) return;
  if (hasAndroidPushDialog) clearAndroidPushBlocked();
  logPushAskOsResult(mark, {promptShown: false, result: 'allowed'});
}
