import {View} from 'react-native';
import Svg, {Line} from 'react-native-svg';
import {getCurrentWeekNumber} from '@/lib/dates';
import {useAppSelector} from '@/store/hooks';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const HEIGHT = 120;
/** For the number over the highest bar. */
const TOP = 20;
const LINES = [0, 1, 2, 3, 4].map(quarter => 0.5 + (quarter * HEIGHT) / 4);
const DAYS = [
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
  'sunday',
] as const;

/** The banana points of each day of this week. */
export function DailyBars() {
  const text = useText();
  const {brand, common, neutralsDark} = useTheme().colors;
  const {weekNumber, weeklyGraph} = useAppSelector(state => state.userPreference);
  // Of a course that was left some weeks ago the backend still has the week of then.
  const isThisWeek = weekNumber === getCurrentWeekNumber();
  const points = DAYS.map((_, day) => (isThisWeek && weeklyGraph[day]) || 0);
  const most = Math.max(...points, 1);
  return (
    <View style={{flexDirection: 'row', width: '100%'}}>
      <View style={{position: 'absolute', top: TOP, width: '100%'}}>
        <Svg width="100%" height={HEIGHT + 1} aria-hidden>
          {LINES.map(y => (
            <Line key={y} x2="100%" y1={y} y2={y} stroke={common[900]} strokeWidth={0.3} />
          ))}
        </Svg>
      </View>
      {DAYS.map((day, index) => {
        const count = points[index] ?? 0;
        return (
          <View key={day} style={{flex: 1, alignItems: 'center', gap: spacing.xs}}>
            <View
              style={{
                width: '100%',
                height: TOP + HEIGHT,
                alignItems: 'center',
                justifyContent: 'flex-end',
              }}
            >
              {count > 0 ? (
                <VUText variant="caption.default" color={common[550]}>
                  {String(count)}
                </VUText>
              ) : null}
              <View
                style={{
                  width: '30%',
                  height: (HEIGHT * count) / most,
                  borderTopLeftRadius: 5,
                  borderTopRightRadius: 5,
                  backgroundColor: brand[500],
                }}
              />
            </View>
            <VUText variant="caption.default" color={neutralsDark[500]} style={{fontSize: 10}}>
              {text(`profile_txt_${day}`).toUpperCase()}
            </VUText>
          </View>
        );
      })}
    </View>
  );
}
