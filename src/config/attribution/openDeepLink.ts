import {BugTracker} from '@/backend/errors/bugTracker';
import {canOpenUrl, openUrl} from '@/platform/system/links';

/** Opens an outside link with the system; never fails. */
export async function openDeepLink(link?: string): Promise<void> {
  if (!link) {
    console.warn('No URL provided to openDeepLink');
    return;
  }
  try {
    if (await canOpenUrl(link)) await openUrl(link);
    else console.warn(`Don't know how to open URI: ${link}`);
  } catch (error) {
    console.error('An error occurred while opening the deep link:', error);
    BugTracker.notify(error);
  }
}
