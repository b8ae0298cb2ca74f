import {BugTracker} from '@/backend/errors/bugTracker';
import {shareText} from '@/platform/system/share';

/** `copied` tells the learner where the message is, on a device that can only copy it. */
export async function shareMessageOnActivity(message: string, copied: string): Promise<void> {
  try {
    await shareText(message, copied);
  } catch (error) {
    BugTracker.notify(error);
  }
}
