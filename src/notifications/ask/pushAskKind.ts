import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectIsPushAskOsBlocked} from '@/config/experiments/pushAsk';
import {checkPermission} from '@/platform/system/permissions';
import {useAppSelector} from '@/store/hooks';
import {selectIsNotificationPermissionAsked} from '@/store/slices/localSettings';
import type {PushPromptKind} from '../permission/pushAskMarks';
import {
  canAndroidStillShowPushDialog,
  hasAndroidPushDialog,
  isAndroidPushAsked,
  POST_NOTIFICATIONS,
} from '../permission/pushPermission';

/** What the learner can still be asked for; null when notifications may already appear. */
export type PushAskKind = PushPromptKind | null;

export async function resolvePushAskKind(
  isOsBlocked: boolean,
  wasAsked: boolean,
): Promise<PushAskKind> {
  const status = await checkPermission(POST_NOTIFICATIONS);
  if (status === 'granted') return null;
  if (!hasAndroidPushDialog) return status === 'denied' ? 'ask' : 'settings';
  if (isOsBlocked) return 'settings';
  const isDialogSpent =
    (wasAsked || isAndroidPushAsked()) && !(await canAndroidStillShowPushDialog());
  return isDialogSpent ? 'settings' : 'ask';
}

/** Undefined until it is known. */
export function usePushAskKind(): PushAskKind | undefined {
  const isOsBlocked = useAppSelector(selectIsPushAskOsBlocked);
  const wasAsked = useAppSelector(selectIsNotificationPermissionAsked);
  const inputs = `${isOsBlocked} ${wasAsked}`;
  const [resolved, setResolved] = useState<{inputs: string; kind: PushAskKind}>();

  useEffect(() => {
    let isStale = false;
    resolvePushAskKind(isOsBlocked, wasAsked)
      .then(kind => {
        if (!isStale) setResolved({inputs, kind});
      })
      .catch(BugTracker.notify);
    return () => {
      isStale = true;
    };
  }, [isOsBlocked, wasAsked, inputs]);

  return resolved?.inputs === inputs ? resolved.kind : undefined;
}
