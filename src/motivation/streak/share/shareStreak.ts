import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {stringifyUnknown} from '@/lib/stringifyUnknown';
import {type ShareResult, shareImage} from '@/platform/system/share';
import {selectGlobalLabels} from '@/store/slices/global';
import {store} from '@/store/store';
import {getLabel} from '@/ui/texts/getLabel';

/** The days in which, as the message says, one can see what Vantu teaches. */
export const SHARE_TRIAL_DAYS = 7;

/**
 * Hands a picture to the share sheet, whose title names the file, too. Nothing comes back when that
 * failed, which is reported here.
 */
export async function shareStreak(
  path: string,
  fileName: string,
  message: string,
  tag = 'StreakShare',
): Promise<ShareResult | undefined> {
  leaveBreadcrumb(`${tag}: sheet presented`, {}, 'process');
  try {
    const result = await shareImage({
      path,
      title: fileName,
      message,
      downloaded: getLabel(selectGlobalLabels(store.getState()), 'txt_share_downloaded'),
    });
    const {dismissedAction, success} = result;
    leaveBreadcrumb(`${tag}: sheet resolved`, {dismissedAction, success}, 'state');
    return result;
  } catch (error) {
    const reason = error instanceof Error ? error.message : stringifyUnknown(error);
    leaveBreadcrumb(`${tag}: sheet rejected`, {reason}, 'error');
    BugTracker.notify(error);
  }
}
