import {BugTracker} from '@/backend/errors/bugTracker';
import {shareText} from '@/platform/system/share';
import type {useText} from '@/ui/texts/useLabels';

export async function shareMessageOnActivity(text: ReturnType<typeof useText>): Promise<void> {
  try {
    await shareText(text('message_on_share'), text('txt_share_copied'));
  } catch (error) {
    BugTracker.notify(error);
  }
}
