import {BugTracker} from '@/backend/errors/bugTracker';
import {shareText} from '@/platform/system/share';

export async function shareMessageOnActivity(message: string): Promise<void> {
  try {
    await shareText(message);
  } catch (error) {
    BugTracker.notify(error);
  }
}
