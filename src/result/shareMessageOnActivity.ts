import {BugTracker} from '@/backend/errors/bugTracker';
import {shareText} from '@/platform/share';

export async function shareMessageOnActivity(message: string): Promise<void> {
  try {
    await shareText(message);
  } catch (error) {
    BugTracker.notify(error);
  }
}
