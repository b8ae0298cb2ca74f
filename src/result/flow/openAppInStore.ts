import {BugTracker} from '@/backend/errors/bugTracker';
import {IOS_APP_THAI_STORE_URL, IOS_APP_UNIVERSAL_STORE_URL} from '@/platform/addresses';
import {bundleId} from '@/platform/device/deviceInfo';
import {isIOS} from '@/platform/platformConstant';
import {openUrl} from '@/platform/system/links';
import {isAppLanguageThai, isAppUniversal} from '@/store/edition';

function storePage(): string {
  if (!isIOS) return `market://details?id=${bundleId}`;
  if (isAppUniversal()) return IOS_APP_UNIVERSAL_STORE_URL;
  if (isAppLanguageThai()) return IOS_APP_THAI_STORE_URL;
  return `itms-apps://apps.apple.com/id/app/vantu/id${bundleId}?l=id`;
}

/** Opens the app's page in the device's store. */
export function openAppInStore(): void {
  openUrl(storePage()).catch(BugTracker.notify);
}
