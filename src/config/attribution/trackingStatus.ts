import {AUTHORIZED, UNAVAILABLE} from '@/lib/constants';

/** As iOS names the learner's answer to its question about tracking. */
export type TrackingStatus =
  | typeof AUTHORIZED
  | 'denied'
  | 'not-determined'
  /** Here nobody has to be asked. */
  | typeof UNAVAILABLE;

export const isTrackingAllowed = (status: TrackingStatus): boolean =>
  status === AUTHORIZED || status === UNAVAILABLE;
