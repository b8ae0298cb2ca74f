import {requireOptionalNativeModule} from 'expo';

/** "immediate" blocks the app until the update is installed, "flexible" loads it meanwhile. */
export type UpdateKind = 'immediate' | 'flexible';

interface UpdateModule {
  isUpdateAvailable(): Promise<boolean>;
  startUpdate(kind: UpdateKind): Promise<void>;
}

const store = requireOptionalNativeModule<UpdateModule>('VantuDevice');

/** Asks the app store whether a newer version should be installed. */
export async function isUpdateAvailable(): Promise<boolean> {
  return (await store?.isUpdateAvailable()) ?? false;
}

export async function startUpdate(kind: UpdateKind): Promise<void> {
  await store?.startUpdate(kind);
}
