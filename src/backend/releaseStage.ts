import {type ReleaseStage, settings} from '@/platform/settings';

/** A build that names no stage is one of a developer. */
export function getCurrentReleaseStage(): ReleaseStage {
  return settings.releaseStage ?? 'debug';
}

export function isAppInTestingStage(): boolean {
  return isAppInDebuggingStage() || isAppInStagingStage();
}

export function isAppInDebuggingStage(): boolean {
  return getCurrentReleaseStage() === 'debug';
}

export function isAppInStagingStage(): boolean {
  return getCurrentReleaseStage() === 'staging';
}
