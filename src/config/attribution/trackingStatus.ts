/** As iOS names the learner's answer to its question about tracking. */
export type TrackingStatus =
  | 'authorized'
  | 'denied'
  | 'not-determined'
  /** Here nobody has to be asked. */
  | 'unavailable';

export const isTrackingAllowed = (status: TrackingStatus): boolean =>
  status === 'authorized' || status === 'unavailable';
