import {updateUserProperties} from '@/config/analytics/logEvent';
import {
  selectKnownPushAskNoPickerPct,
  selectPushAskPickerGroup,
} from '@/config/experiments/pushAsk';
import {formatReminderTime} from '@/notifications/picker/clock';
import {
  scheduleNotificationsReminder,
  toggleScheduledNotificationsModal,
} from '@/notifications/schedule/reminderThunks';
import type {AppThunk} from '@/store/rootReducer';
import {updatePushAskPickerGroup} from '@/store/slices/localSettings';
import {
  REMINDER_INITIAL_STATE,
  type ReminderSchedule,
  selectScheduleNotificationsReminder,
} from '@/store/slices/reminder';
import {uiSelectors} from '@/store/slices/ui';

/** "A" chooses days and a time; "B" is reminded every day at the time of the answer. */
export type PickerGroup = 'A' | 'B';

const PUSH_ASK_PICKER_GROUP_PROPERTY = '14082_push_ask_picker_variant';

export const rollPushAskPickerGroup = (noPickerPct: number, hasAnswered: boolean): PickerGroup =>
  hasAnswered && Math.random() * 100 < noPickerPct ? 'B' : 'A';

/** Places the installation in a group, once. Only a group that the remote values decided counts. */
const commitPushAskPickerGroup =
  (group: PickerGroup, hasAnswered: boolean): AppThunk =>
  (dispatch, getState) => {
    if (selectPushAskPickerGroup(getState())) return;
    dispatch(updatePushAskPickerGroup(group));
    if (!hasAnswered) return;
    updateUserProperties({
      [PUSH_ASK_PICKER_GROUP_PROPERTY]: group === 'B' ? 'B_no_picker' : 'A_picker',
    });
  };

export const drawPushAskPickerGroup = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const pct = selectKnownPushAskNoPickerPct(state);
  const hasAnswered = uiSelectors.selectHasRemoteConfigAnswered(state) && pct !== null;
  dispatch(commitPushAskPickerGroup(rollPushAskPickerGroup(pct ?? 0, hasAnswered), hasAnswered));
};

/** A reminder on every day of the week. */
export const savePresetReminder =
  (reminderTime: ReminderSchedule['reminderTime']): AppThunk =>
  (dispatch, getState) => {
    const {weekDays} = REMINDER_INITIAL_STATE.scheduleNotificationsReminder;
    const current = selectScheduleNotificationsReminder(getState());
    dispatch(scheduleNotificationsReminder({...current, reminderTime, weekDays}));
    dispatch(toggleScheduledNotificationsModal(true));
    updateUserProperties({
      reminder_days: weekDays,
      reminder_time: formatReminderTime(reminderTime),
    });
  };
