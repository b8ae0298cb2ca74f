import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {attributionClient} from '@/config/services/attributionClient';
import {isInternationalUniversalApp} from '@/store/edition';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import {store} from '@/store/store';

/** Waits for the attribution client to start. */
let pendingId: string | null = null;

/** Tells the attribution service who the learner is; an empty text stands for nobody. */
export function applyAppsFlyerCustomerUserId(id: string): void {
  if (!isInternationalUniversalApp()) return;
  if (!uiSelectors.selectIsAppsFlyerInitialized(store.getState())) {
    pendingId = id;
    return;
  }
  try {
    attributionClient.setCustomerUserId(id);
  } catch (error) {
    BugTracker.notify(error);
  }
}

export function flushPendingAppsFlyerCustomerUserId(): void {
  if (pendingId === null) return;
  const id = pendingId;
  pendingId = null;
  try {
    attributionClient.setCustomerUserId(id);
  } catch (error) {
    BugTracker.notify(error);
    pendingId = id;
  }
}

export function clearPendingAppsFlyerCustomerUserId(): void {
  pendingId = null;
}

export function useAppsFlyerCuidCoordinator(): void {
  const {uid, isUserLoggedIn, isAnonymous} = useAppSelector(selectCurrentUserData);
  const isInitialized = useAppSelector(uiSelectors.selectIsAppsFlyerInitialized);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the client's start is an occasion too
  useEffect(() => {
    applyAppsFlyerCustomerUserId(isUserLoggedIn && !isAnonymous ? uid : '');
  }, [uid, isUserLoggedIn, isAnonymous, isInitialized]);
}
