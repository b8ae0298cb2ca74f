import {useEffect} from 'react';
import {
  logTapPushAsk,
  logTapPushAskPicker,
  logViewPushAsk,
} from '@/notifications/permission/pushAskEvents';

/** Tells analytics that the learner is asked about reminders. Gives what tells that they skipped it. */
export function useOnboardingPushAskEvents(isBellScreen: boolean, isPickerScreen: boolean) {
  useEffect(() => {
    if (isBellScreen) logViewPushAsk('onboarding');
  }, [isBellScreen]);
  return () => {
    if (isBellScreen) logTapPushAsk('onboarding', 'skip');
    else if (isPickerScreen) logTapPushAskPicker('skip');
  };
}
