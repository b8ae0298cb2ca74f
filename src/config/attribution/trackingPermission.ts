/**
 * Only iOS asks the learner whether the app may track; here nobody has to be asked, which counts
 * as consent.
 */
export async function requestTrackingPermission(): Promise<string> {
  return 'unavailable';
}

export async function getTrackingStatus(): Promise<string> {
  return 'unavailable';
}
