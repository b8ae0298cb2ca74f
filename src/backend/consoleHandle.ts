import {getDatabaseService} from './firebase/facade';
import {isAppInTestingStage} from './releaseStage';
import * as lifecycle from './sdk/lifecycle';

const handle = {
  /** Asked for, not held: the first screen comes before Firebase. */
  get firebase() {
    return getDatabaseService;
  },
  /** The signed-in learner's client, for example `vantu.sdk.offline.getStatus()`. */
  get sdk() {
    return lifecycle.sdk;
  },
  initializeSdk: lifecycle.initializeSdk,
  cleanupSdk: lifecycle.cleanupSdk,
};

export type ConsoleHandle = typeof handle;

declare global {
  var vantu: ConsoleHandle;
}

/** Lets developers and browser tests reach the backend as `vantu`; never in the published app. */
export function exposeToConsole() {
  if (isAppInTestingStage()) Object.assign(globalThis, {vantu: handle});
}
