import {BugTracker} from '@/backend/errors/bugTracker';
import {asText} from '@/lib/text';
import {readDeviceIds} from './readDeviceIds';

export type DeviceIds =
  | {platform: 'ios'; permission_status: string; idfa: string; idfv: string; att: number}
  | {
      platform: 'android';
      permission_status: string;
      advertising_id?: string;
      limit_ad_tracking?: boolean;
    };

/** What Android gives instead of an id to those who switched advertising ids off. */
const NO_ADVERTISING_ID = '00000000-0000-0000-0000-000000000000';
const UNKNOWN: DeviceIds = {platform: 'android', permission_status: 'unknown'};

/** The device's advertising ids; never fails. */
export async function getDeviceIds(): Promise<DeviceIds> {
  try {
    const ids = await readDeviceIds();
    if (!ids) return UNKNOWN;
    const permission_status = asText(ids.permission_status) || 'unknown';
    if (ids.platform !== 'android') {
      return {
        platform: 'ios',
        permission_status,
        idfa: asText(ids.idfa),
        idfv: asText(ids.idfv),
        att: typeof ids.att === 'number' ? ids.att : -1,
      };
    }
    const advertisingId = asText(ids.advertising_id);
    return {
      platform: 'android',
      permission_status,
      advertising_id: advertisingId === NO_ADVERTISING_ID ? '' : advertisingId,
      ...(typeof ids.limit_ad_tracking === 'boolean' && {limit_ad_tracking: ids.limit_ad_tracking}),
    };
  } catch (error) {
    BugTracker.notify(error);
    return UNKNOWN;
  }
}
