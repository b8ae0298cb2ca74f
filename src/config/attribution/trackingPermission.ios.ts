import {
  getTrackingPermissionsAsync,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import {AUTHORIZED} from '@/lib/constants';
import {addAppStateListener, currentAppState} from '@/platform/app/appState';
import type {TrackingStatus} from './trackingStatus';

/** iOS shows its question once, and only while the app is in front; otherwise it answers for the learner. */
export async function requestTrackingPermission(): Promise<TrackingStatus> {
  await untilActive();
  return toStatus(await requestTrackingPermissionsAsync());
}

export async function getTrackingStatus(): Promise<TrackingStatus> {
  return toStatus(await getTrackingPermissionsAsync());
}

function toStatus({status}: {status: PermissionStatus}): TrackingStatus {
  if (status === PermissionStatus.GRANTED) return AUTHORIZED;
  return status === PermissionStatus.DENIED ? 'denied' : 'not-determined';
}

function untilActive(): Promise<void> {
  return new Promise(resolve => {
    if (currentAppState() === 'active') {
      resolve();
      return;
    }
    const stop = addAppStateListener(state => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });
}
