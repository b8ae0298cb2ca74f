import {useEffect} from 'react';
import {View} from 'react-native';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticABTestingEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {useAppDispatch} from '@/store/hooks';
import type {ReminderSchedule} from '@/store/slices/reminder';
import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {useText} from '@/ui/texts/useLabels';
import {logTapPushAskPicker, logViewPushAskPicker} from '../permission/pushAskEvents';
import {markPushAskSource} from '../permission/pushAskMarks';
import {formatReminderTime} from './clock';
import {TimePicker} from './TimePicker';
import {WeekdayPicker} from './WeekdayPicker';

type UpgradedReminderModalProps = {
  schedule: ReminderSchedule;
  onChange: (part: Partial<ReminderSchedule>) => void;
  onSave: () => void;
};

/** The pickers as a step of onboarding. */
export function UpgradedReminderModal({schedule, onChange, onSave}: UpgradedReminderModalProps) {
  const dispatch = useAppDispatch();
  const {reminderGoal, reminderTime, weekDays} = schedule;

  useEffect(() => {
    dispatch(logScreenViewEvent(ScreenNames.SET_UP_REMINDER_ONBOARDING));
    logViewPushAskPicker();
  }, [dispatch]);

  const enable = () => {
    const time = formatReminderTime(reminderTime);
    dispatch(
      logEvent(
        AnalyticABTestingEventName.SET_UP_REMINDER,
        {daily_banana_goal: reminderGoal, days: weekDays, time},
        {daily_banana_goal: reminderGoal, reminder_days: weekDays, reminder_time: time},
      ),
    );
    logTapPushAskPicker('enable');
    // Once reminders are on, the system asks for the permission.
    markPushAskSource('onboarding');
    onSave();
  };
  return <StepComponent schedule={schedule} onChange={onChange} onSave={enable} />;
}

/** The pickers, and the button that switches reminders on. */
export function StepComponent({schedule, onChange, onSave}: UpgradedReminderModalProps) {
  const text = useText();
  const {reminderTime, weekDays} = schedule;
  return (
    <View style={{flex: 1, justifyContent: 'space-between'}}>
      <View>
        <WeekdayPicker
          isOnboarding
          weekDays={weekDays}
          onPressDay={days => onChange({weekDays: days})}
          testID="StepComponent.WeekdayPicker"
        />
        <TimePicker
          reminderTime={reminderTime}
          onPressTime={time => onChange({reminderTime: time})}
          testID="StepComponent.TimePicker"
        />
      </View>
      <ButtonBase
        variant="main"
        disabled={!weekDays.some(({isSelected}) => isSelected)}
        onPress={onSave}
        textStyle={{fontSize: 18, fontWeight: 'bold'}}
        testID="StepComponent.ContinueButton"
      >
        {text('btn_enable_reminders')}
      </ButtonBase>
    </View>
  );
}
