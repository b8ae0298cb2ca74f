/** "immediate" blocks the app until the update is installed, "flexible" loads it meanwhile. */
export type UpdateKind = 'immediate' | 'flexible';

/** Asks the app store whether a newer version should be installed. */
export async function isUpdateAvailable(): Promise<boolean> {
  const {checkForUpdate} = await import('expo-in-app-updates');
  return (await checkForUpdate()).updateAvailable;
}

export async function startUpdate(kind: UpdateKind): Promise<void> {
  const store = await import('expo-in-app-updates');
  await store.startUpdate(kind === 'immediate');
}
