import {getIosIdForVendorAsync} from 'expo-application';
import {getAdvertisingId, getTrackingPermissionsAsync} from 'expo-tracking-transparency';
import {isIOS} from '@/platform/platformConstant';

/** iOS's own numbers for the answers to its question about tracking. */
const ATT_STATUS: Readonly<Record<string, number>> = {undetermined: 0, denied: 2, granted: 3};

/** What the device tells about its advertising ids; nothing where there are none. */
export async function readDeviceIds(): Promise<Record<string, unknown> | undefined> {
  const {status} = await getTrackingPermissionsAsync();
  const advertisingId = getAdvertisingId();
  if (!isIOS) {
    return {platform: 'android', permission_status: status, advertising_id: advertisingId};
  }
  return {
    platform: 'ios',
    permission_status: status,
    idfa: advertisingId,
    idfv: await getIosIdForVendorAsync(),
    att: ATT_STATUS[status],
  };
}
