import {useState} from 'react';
import {View} from 'react-native';
import {selectStreakSaverMaxEarned} from '@/config/remote/selectors';
import {ImageAssets} from '@/images/imageAssets';
import type {DateKey} from '@/lib/dateKeys';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import type {Frame} from '@/platform/device/windowSize';
import {useHasUserLearnedToday, useStreakSaver} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {AnchoredPopover} from '@/ui/sheets/AnchoredPopover';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CalendarButtonSmall} from './CalendarButtonSmall';
import {createDayMarks} from './calendarDay';
import {addMonths, getWeeksOfMonth, monthOf} from './calendarMonth';

const MONTHS_BACK = 2;
const MONTHS_AHEAD = 1;

const MONTH_LABELS = [
  'streak_txt_january',
  'streak_txt_february',
  'streak_txt_march',
  'streak_txt_april',
  'streak_txt_may',
  'streak_txt_june',
  'streak_txt_july',
  'streak_txt_august',
  'streak_txt_september',
  'streak_txt_october',
  'streak_txt_november',
  'streak_txt_december',
] as const;
const DAY_LABELS = [
  'profile_txt_monday',
  'profile_txt_tuesday',
  'profile_txt_wednesday',
  'profile_txt_thursday',
  'profile_txt_friday',
  'profile_txt_saturday',
  'profile_txt_sunday',
] as const;

/** A month with the days learned, those that a streak saver rescued, and the next saver. */
export function ShowCalendarCurrentStreak({inputDates}: {inputDates: DateKey[]}) {
  const text = useText();
  const {background, common, neutralsLight} = useTheme().colors;
  const streakSaver = useStreakSaver();
  const hasLearnedToday = useHasUserLearnedToday();
  const streakSaverMaxEarned = useAppSelector(selectStreakSaverMaxEarned);
  const today = useTodayDateKey();
  const thisMonth = monthOf(today);
  const [month, setMonth] = useState(thisMonth);
  const [note, setNote] = useState<{label: LabelKey; cell: Frame}>();
  const closeNote = () => setNote(undefined);

  const marksOf = createDayMarks({
    today,
    hasLearnedToday,
    learnedDays: inputDates,
    streakSaver,
    streakSaverMaxEarned,
  });
  const [year, number] = month.split('-');
  return (
    <View testID="StreakCalendar" style={{gap: spacing.sm, padding: spacing.md}}>
      <View style={{flexDirection: 'row', alignItems: 'center', height: 48}}>
        <MonthArrow
          label="previous month"
          isBack
          isHidden={month <= addMonths(thisMonth, -MONTHS_BACK)}
          onPress={() => setMonth(addMonths(month, -1))}
        />
        <VUText
          variant="label.md"
          color={background[800]}
          accessibilityRole="header"
          style={{flex: 1, textAlign: 'center'}}
        >
          {`${text(MONTH_LABELS[Number(number) - 1])} ${year}`}
        </VUText>
        <MonthArrow
          label="next month"
          isHidden={month >= addMonths(thisMonth, MONTHS_AHEAD)}
          onPress={() => setMonth(addMonths(month, 1))}
        />
      </View>
      <Week>
        {DAY_LABELS.map(label => (
          <VUText key={label} variant="caption.default" color={background[400]} numberOfLines={1}>
            {text(label)}
          </VUText>
        ))}
      </Week>
      {getWeeksOfMonth(month).map(week => (
        <Week key={week[0]}>
          {week.map(day => {
            if (monthOf(day) !== month) return null;
            const marks = marksOf(day);
            const label = marks.hasSaverReward
              ? 'calendar_streak_saver_future'
              : marks.isRescued && 'calendar_streak_saver_past';
            return (
              <CalendarButtonSmall
                key={day}
                day={day}
                marks={marks}
                onPress={label ? cell => setNote({label, cell}) : undefined}
              />
            );
          })}
        </Week>
      ))}
      <AnchoredPopover
        testID="StreakCalendar.Note"
        isVisible={!!note}
        anchor={note?.cell}
        onClose={closeNote}
        color={common[50]}
      >
        <PressableBase
          onPress={closeNote}
          isFullWidth={false}
          style={{
            maxWidth: 280,
            paddingHorizontal: spacing.md,
            paddingVertical: spacing.base,
            borderRadius: radius.base,
            borderWidth: 2,
            borderColor: neutralsLight[200],
          }}
        >
          <VUText variant="body.sm.default" color={common[700]}>
            {note ? text(note.label) : ''}
          </VUText>
        </PressableBase>
      </AnchoredPopover>
    </View>
  );
}

/** Seven places of equal width; days of other months leave theirs empty. */
function Week({children}: {children: React.ReactNode[]}) {
  return (
    <View style={{flexDirection: 'row'}}>
      {children.map((child, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the place is what it is
        <View key={index} style={{flex: 1, alignItems: 'center'}}>
          {child}
        </View>
      ))}
    </View>
  );
}

type MonthArrowProps = {
  label: string;
  isBack?: boolean;
  isHidden: boolean;
  onPress: () => void;
};

function MonthArrow({label, isBack, isHidden, onPress}: MonthArrowProps) {
  const side = {width: 48, height: 48, alignItems: 'center', justifyContent: 'center'} as const;
  if (isHidden) return <View style={side} />;
  return (
    <PressableBase
      accessibilityRole="button"
      accessibilityLabel={label}
      isFullWidth={false}
      isRepeated
      onPress={onPress}
      style={side}
    >
      <ImageBase
        source={ImageAssets.ICON_ARROW_RIGHT}
        alt={label}
        resizeMode="contain"
        style={{width: icon.sm, height: icon.sm, transform: [{scaleX: isBack ? -1 : 1}]}}
      />
    </PressableBase>
  );
}
