import {useEffect, useRef, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectPushAskPickerGroup} from '@/config/experiments/pushAsk';
import {roundDownToQuarterHour} from '@/notifications/ask/grantDefaultReminder';
import {logTapPushAsk} from '@/notifications/permission/pushAskEvents';
import {markPushAskSource} from '@/notifications/permission/pushAskMarks';
import {isPushPermissionGranted} from '@/notifications/permission/pushPermission';
import {requestPushNotificationsPermission} from '@/notifications/permission/requestPushPermission';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {drawPushAskPickerGroup, savePresetReminder} from './pickerGroup';

/** The question whether to remind. Who gets no picker is asked for the permission at once. */
export function usePushAskNoPicker({isBellScreen}: {isBellScreen: boolean}) {
  const dispatch = useAppDispatch();
  const group = useAppSelector(selectPushAskPickerGroup);
  const presetTime = usePresetTime(isBellScreen && group === 'B');
  const isAsking = useRef(false);

  useEffect(() => {
    if (isBellScreen) dispatch(drawPushAskPickerGroup());
  }, [isBellScreen, dispatch]);

  async function askAndRemind() {
    markPushAskSource('onboarding');
    await requestPushNotificationsPermission({dispatch, isDenialRecorded: true});
    if (await isPushPermissionGranted()) {
      dispatch(savePresetReminder(presetTime ?? roundDownToQuarterHour(new Date())));
    }
  }

  return {
    group,
    presetTime,
    async onYes(goOn: () => void) {
      if (isAsking.current) return;
      isAsking.current = true;
      logTapPushAsk('onboarding', 'yes');
      await askAndRemind().catch(BugTracker.notify);
      isAsking.current = false;
      goOn();
    },
  };
}

/** The quarter of an hour in which the learner sees it, also after a while in another app. */
function usePresetTime(isShown: boolean) {
  const appState = useAppSelector(uiSelectors.selectAppState);
  const read = () => (isShown ? roundDownToQuarterHour(new Date()) : undefined);
  const [last, setLast] = useState(() => ({isShown, appState, time: read()}));
  if (last.isShown !== isShown || last.appState !== appState) {
    const isBack = last.appState === 'background' && appState === 'active';
    const isStale = last.isShown !== isShown || isBack;
    setLast({isShown, appState, time: isStale ? read() : last.time});
  }
  return last.time;
}
