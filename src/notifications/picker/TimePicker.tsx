import {useState} from 'react';
import {View} from 'react-native';
import {useWindowSize} from '@/platform/device/windowSize';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import type {ReminderSchedule} from '@/store/slices/reminder';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SMALL_SCREEN_DEVICE_HEIGHT} from '../constants';
import {MINUTES, readClock, withHalf, withHour} from './clock';
import {WHEEL_ROW_HEIGHT, Wheel} from './Wheel';

type Time = ReminderSchedule['reminderTime'];
type TimePickerProps = {reminderTime: Time; onPressTime: (time: Time) => void; testID?: string};

export function TimePicker({reminderTime, onPressTime, testID}: TimePickerProps) {
  const text = useText();
  const {common} = useTheme().colors;
  const isCompact = useWindowSize().height <= SMALL_SCREEN_DEVICE_HEIGHT;
  return (
    <View
      style={{
        gap: spacing.sm,
        marginTop: isCompact ? 0 : spacing.md,
        marginBottom: isCompact ? spacing.sm : spacing.md,
      }}
    >
      <VUText variant="label.md" color={common[700]} testID="TimePicker.TimeSelectLabel">
        {text('setting_txt_time_select')}
      </VUText>
      <TimePickerSlide
        time={reminderTime}
        handleOnTimeChange={onPressTime}
        visibleRows={isCompact ? 3 : 5}
        testID={testID}
      />
    </View>
  );
}

/** Starts at the given time and then keeps the chosen one itself. */
export function TimePickerSlide({
  time: initialTime,
  handleOnTimeChange,
  visibleRows,
  testID,
}: {
  time: Time;
  handleOnTimeChange: (time: Time) => void;
  visibleRows: number;
  testID?: string;
}) {
  const text = useText();
  const {background, common} = useTheme().colors;
  const {hours, halves} = readClock(useAppSelector(selectNativeLanguageCode));
  const [time, setTime] = useState(initialTime);
  const change = (next: Time) => {
    setTime(next);
    handleOnTimeChange(next);
  };
  const isHalved = halves.length > 0;
  const wheel = {visibleRows, accessibilityLabel: text('setting_txt_time_select')};
  const middle = ((visibleRows - 1) / 2) * WHEEL_ROW_HEIGHT;
  const veil = {position: 'absolute', left: 0, right: 0, height: middle, opacity: 0.6} as const;
  return (
    <View testID={testID} style={{flexDirection: 'row', justifyContent: 'center'}}>
      <View
        style={{
          position: 'absolute',
          top: middle,
          left: 0,
          right: 0,
          height: WHEEL_ROW_HEIGHT,
          borderRadius: radius.base,
          backgroundColor: background[50],
        }}
      />
      <Wheel
        {...wheel}
        values={hours}
        initialIndex={initialTime.hour % hours.length}
        onChange={hour => change(withHour(time, hour, isHalved))}
        testID={testID && `${testID}.Hour`}
      />
      <Wheel
        {...wheel}
        values={MINUTES}
        initialIndex={initialTime.minute}
        onChange={minute => change({...time, minute})}
        testID={testID && `${testID}.Minute`}
      />
      {isHalved ? (
        <Wheel
          {...wheel}
          values={halves}
          initialIndex={initialTime.hour < 12 ? 0 : 1}
          onChange={half => change(withHalf(time, half))}
          testID={testID && `${testID}.Half`}
        />
      ) : null}
      <View pointerEvents="none" style={[veil, {top: 0, backgroundColor: common[50]}]} />
      <View pointerEvents="none" style={[veil, {bottom: 0, backgroundColor: common[50]}]} />
    </View>
  );
}
