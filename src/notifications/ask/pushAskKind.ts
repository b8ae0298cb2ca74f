import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectIsPushAskOsBlocked} from '@/config/experiments/pushAsk';
import {checkPermission} from '@/platform/system/permissions';
import {useAppStore} from '@/store/hooks';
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

/**
 * What a question on this screen can ask for; undefined until it is known. It holds while the answer
 * already changes what could be asked next.
 */
export function usePushAskKind(): PushAskKind | undefined {
  const store = useAppStore();
  const [kind, setKind] = useState<PushAskKind>();
  useEffect(() => {
    const state = store.getState();
    resolvePushAskKind(
      selectIsPushAskOsBlocked(state),
      selectIsNotificationPermissionAsked(state),
    ).then(setKind, BugTracker.notify);
  }, [store]);
  return kind;
}
