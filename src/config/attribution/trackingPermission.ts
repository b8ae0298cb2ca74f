import {UNAVAILABLE} from '@/lib/constants';
import type {TrackingStatus} from './trackingStatus';

/** Only iOS asks the learner whether the app may track. */
export async function requestTrackingPermission(): Promise<TrackingStatus> {
  return UNAVAILABLE;
}

export async function getTrackingStatus(): Promise<TrackingStatus> {
  return UNAVAILABLE;
}
