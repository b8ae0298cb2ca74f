import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppSelector} from '@/store/hooks';
import {getReminderState} from '@/store/slices/reminder';
import {uiSelectors} from '@/store/slices/ui';

/**
 * Saved reminders make the system ask for the permission. The picker's step goes on when that
 * question has ended: with an answer, or with the return to the app. Once for each visit.
 */
export function useRemindersForegroundAdvance(isPickerScreen: boolean, onAdvance: () => void) {
  const appState = useAppSelector(uiSelectors.selectAppState);
  const isAsked = useAppSelector(state => state.localSettings.isNotificationPermissionAsked);
  const isOn = useAppSelector(state => getReminderState(state).isScheduledNotificationsEnabled);
  const visit = useRef({isArmed: false, isOver: false, appState});
  const advance = useEffectEvent(onAdvance);

  useEffect(() => {
    const {isArmed, isOver, appState: before} = visit.current;
    const isBack = before !== 'active' && appState === 'active';
    const isWaiting = isPickerScreen && (isArmed || (isOn && !isAsked));
    const hasEnded = isWaiting && !isOver && (isAsked || !isOn || isBack);
    visit.current = {
      isArmed: isWaiting && !hasEnded,
      isOver: isPickerScreen && (isOver || hasEnded),
      appState,
    };
    if (hasEnded) advance();
  }, [isPickerScreen, appState, isAsked, isOn]);
}
