import {Pressable, View} from 'react-native';
import {useWindowSize} from '@/platform/device/windowSize';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import type {ReminderSchedule} from '@/store/slices/reminder';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SMALL_SCREEN_DEVICE_HEIGHT} from '../constants';
import {dayNames} from './clock';

const DAY_LABELS = [
  'reminder_txt_monday',
  'reminder_txt_tuesday',
  'reminder_txt_wednesday',
  'reminder_txt_thursday',
  'reminder_txt_friday',
  'reminder_txt_saturday',
  'reminder_txt_sunday',
] as const;
const DAY_SIDE = 35;
const TOUCH_HEIGHT = 48;

type WeekDays = ReminderSchedule['weekDays'];

type WeekdayPickerProps = {
  weekDays: WeekDays;
  onPressDay: (weekDays: WeekDays) => void;
  /** There the question stands above the picker already. */
  isOnboarding?: boolean;
  testID?: string;
};

export function WeekdayPicker({weekDays, onPressDay, isOnboarding, testID}: WeekdayPickerProps) {
  const text = useText();
  const {common} = useTheme().colors;
  const names = dayNames(useAppSelector(selectNativeLanguageCode));
  const isCompact = useWindowSize().height <= SMALL_SCREEN_DEVICE_HEIGHT;
  const flip = (position: number) =>
    weekDays.map((day, index) =>
      index === position ? {...day, isSelected: !day.isSelected} : day,
    );
  return (
    <View testID={testID} style={{gap: spacing.sm, marginVertical: isCompact ? 0 : spacing.md}}>
      {isOnboarding ? null : (
        <>
          <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
            {text('setting_txt_reminder_title')}
          </VUText>
          <VUText variant="label.md" color={common[700]}>
            {text('setting_txt_day_select')}
          </VUText>
        </>
      )}
      <View style={{flexDirection: 'row', justifyContent: 'space-between'}}>
        {DAY_LABELS.map((label, position) => (
          <DayRoundSmall
            key={label}
            text={text(label)}
            name={names[position]}
            isSelected={weekDays[position]?.isSelected ?? false}
            onPress={() => onPressDay(flip(position))}
            testID={`WeekdayPicker.${text(label)}`}
          />
        ))}
      </View>
    </View>
  );
}

type DayRoundSmallProps = {
  text: string;
  /** For screen readers: the letter alone stands for two days. */
  name?: string;
  isSelected: boolean;
  onPress: () => void;
  testID?: string;
};

export function DayRoundSmall({text, name, isSelected, onPress, testID}: DayRoundSmallProps) {
  const {brand, common, neutralsLight} = useTheme().colors;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      accessibilityState={{checked: isSelected}}
      aria-checked={isSelected}
      testID={testID}
      onPress={onPress}
      style={{flex: 1, height: TOUCH_HEIGHT, alignItems: 'center', justifyContent: 'center'}}
    >
      <View
        style={{
          width: DAY_SIDE,
          height: DAY_SIDE,
          borderRadius: radius.round,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: isSelected ? brand[500] : neutralsLight[100],
        }}
      >
        <VUText variant="label.sm" color={isSelected ? common[50] : common[700]}>
          {text}
        </VUText>
      </View>
    </Pressable>
  );
}
