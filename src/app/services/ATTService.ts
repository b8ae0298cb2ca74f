import {useEffect} from 'react';
import {instanceAnalytics} from '@/config/analytics/instanceAnalytics';
import {updateUserProperties} from '@/config/analytics/logEvent';

/** Asks for the consent to tracking that iPhones want. */
export function ATTService() {
  useEffect(() => {
    void instanceAnalytics.requestTrackingPermissions().then(isAllowed => {
      updateUserProperties({ios_app_tracking_enabled: isAllowed});
    });
  }, []);
  return null;
}
