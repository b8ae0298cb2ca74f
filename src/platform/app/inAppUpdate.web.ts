import {inspect} from '../browser/inspect.web';

export type UpdateKind = 'immediate' | 'flexible';

/** The page is always the newest version, unless `vantuDevice.offerUpdate()` says otherwise. */
let isOffered = false;
const startedUpdates: UpdateKind[] = [];

export async function isUpdateAvailable(): Promise<boolean> {
  return isOffered;
}

export async function startUpdate(kind: UpdateKind): Promise<void> {
  startedUpdates.push(kind);
}

inspect({
  startedUpdates,
  offerUpdate() {
    isOffered = true;
  },
});
