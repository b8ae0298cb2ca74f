import {firebaseApp} from '@/backend/firebase/app';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {settings} from '@/platform/settings';

/** Testers need the id to get remote values of their own. The local cloud gives none. */
export async function logFirebaseInstallationIdForQA(): Promise<void> {
  if (!isAppInTestingStage() || !settings.firebase) return;
  try {
    const {getId, getInstallations} = await import('firebase/installations');
    console.log('[QA] Firebase installation ID:', await getId(getInstallations(firebaseApp())));
  } catch {
    // Nobody needs it badly.
  }
}
