import dayjs from 'dayjs';
import {useState} from 'react';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {getReminderState, type ReminderSchedule} from '@/store/slices/reminder';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useText} from '@/ui/texts/useLabels';
import {
  scheduleNotificationsReminder,
  toggleScheduledNotificationsModal,
} from '../schedule/reminderThunks';
import {formatReminderTime} from './clock';
import {TimePicker} from './TimePicker';
import {UpgradedReminderModal} from './UpgradedReminderModal';
import {WeekdayPicker} from './WeekdayPicker';

type ReminderModalProps = {
  /** Opens the sheet. Each time it turns true, the choice starts from what is stored. */
  reminderModalVisible: boolean;
  /** The sheet closes, saved or not. */
  onPressCloseModal?: (isOpen: false) => void;
  /** After a schedule was saved and reminders were switched on. */
  setDailyReminder?: (isOn: true) => void;
  /** Fills its place on the screen instead of opening a sheet. */
  isOnboarding?: boolean;
  testID?: string;
};

/** Where the learner chooses the days and the time of their reminders. */
export function ReminderModal({
  reminderModalVisible,
  onPressCloseModal,
  setDailyReminder,
  isOnboarding = false,
  testID,
}: ReminderModalProps) {
  const text = useText();
  const {schedule, change, save} = useScheduleChoice(reminderModalVisible, setDailyReminder);

  if (isOnboarding) {
    return <UpgradedReminderModal schedule={schedule} onChange={change} onSave={save} />;
  }
  return (
    <BottomSheetLarge
      testID={testID}
      isOpen={reminderModalVisible}
      onClose={() => onPressCloseModal?.(false)}
      primaryButtonText={text('btn_save')}
      onClickPrimary={() => {
        onPressCloseModal?.(false);
        save();
      }}
      secondaryButtonText={text('loading_txt_cancel')}
      onClickSecondary={() => onPressCloseModal?.(false)}
    >
      <WeekdayPicker
        weekDays={schedule.weekDays}
        onPressDay={weekDays => change({weekDays})}
        testID={testID && `${testID}.WeekdayPicker`}
      />
      <TimePicker
        reminderTime={schedule.reminderTime}
        onPressTime={reminderTime => change({reminderTime})}
        testID={testID && `${testID}.timePicker`}
      />
    </BottomSheetLarge>
  );
}

/** A copy of the stored schedule, which is stored only when the learner says so. */
function useScheduleChoice(isVisible: boolean, onSaved?: (isOn: true) => void) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const readStored = (): ReminderSchedule => {
    const {isScheduledNotificationsEnabled: isOn, scheduleNotificationsReminder: stored} =
      getReminderState(store.getState());
    const now = dayjs();
    return isOn ? stored : {...stored, reminderTime: {hour: now.hour(), minute: now.minute()}};
  };
  const [schedule, setSchedule] = useState(readStored);
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setSchedule(readStored());
  }

  return {
    schedule,
    change: (part: Partial<ReminderSchedule>) => setSchedule({...schedule, ...part}),
    save() {
      updateUserProperties({reminder_time: formatReminderTime(schedule.reminderTime)});
      dispatch(scheduleNotificationsReminder(schedule));
      dispatch(toggleScheduledNotificationsModal(true));
      onSaved?.(true);
    },
  };
}
