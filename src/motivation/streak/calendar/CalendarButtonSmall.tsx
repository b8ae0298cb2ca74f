import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import type {DateKey} from '@/lib/dateKeys';
import {type Frame, measureInWindow} from '@/platform/device/windowSize';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {DayMarks} from './calendarDay';

const REWARD = 36;

type CalendarButtonSmallProps = {
  day: DateKey;
  marks: DayMarks;
  /** Only days with a streak saver have something to tell. */
  onPress?: (cell: Frame) => void;
};

/** One day of the calendar. */
export function CalendarButtonSmall({day, marks, onPress}: CalendarButtonSmallProps) {
  const {background, common, primary, secondary} = useTheme().colors;
  const cell = useRef<View>(null);
  const {isLearned, isRescued, hasSaverReward, isToday} = marks;
  const press = async () => {
    if (cell.current) onPress?.(await measureInWindow(cell.current));
  };
  return (
    <PressableBase
      testID={`CalendarButtonSmall.${day}`}
      accessibilityRole={onPress ? 'button' : undefined}
      isFullWidth={false}
      disabled={!onPress}
      onPress={() => void press()}
      style={styles.pressable}
    >
      <View
        ref={cell}
        collapsable={false}
        style={[
          styles.cell,
          isLearned && {backgroundColor: primary[500]},
          isToday && {borderWidth: 2, borderColor: isLearned ? primary[500] : secondary[500]},
        ]}
      >
        {isRescued ? (
          <ImageBase
            source={ImageAssets.ICON_STREAK_SAVE_DAY}
            alt="streak saver used"
            style={styles.picture}
          />
        ) : null}
        <VUText variant="body.sm.default" color={isLearned ? common[50] : background[550]}>
          {Number(day.slice(-2))}
        </VUText>
        {hasSaverReward ? (
          <ImageBase
            source={ImageAssets.ICON_STREAK_SAVER_REWARD_32_LIGHT}
            alt="streak saver reward"
            style={styles.reward}
          />
        ) : null}
      </View>
    </PressableBase>
  );
}

const styles = StyleSheet.create({
  // A day without anything to tell is disabled, but no less a day.
  pressable: {opacity: 1, paddingHorizontal: 0, paddingVertical: 0, overflow: 'visible'},
  cell: {
    width: icon.lg,
    height: icon.lg,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: {position: 'absolute', width: icon.lg, height: icon.lg},
  reward: {position: 'absolute', width: REWARD, height: REWARD},
});
