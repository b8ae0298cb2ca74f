import {AnalyticsParameterValue} from './vocabulary';

/** Tags to which a real value was written since the app started or the learner signed out. */
const realTags = new Set<string>();

export function recordRealTagWrite(key: string, value: string): void {
  if (value !== AnalyticsParameterValue.NOT_YET_SET) realTags.add(key);
}

export function hasRealTagWrite(key: string): boolean {
  return realTags.has(key);
}

export function resetTagRegistry(): void {
  realTags.clear();
}
