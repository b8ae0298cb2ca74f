import {View} from 'react-native';
import {useStreakRecords} from '@/progress/streak/streakReaders';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';
import {ShowCalendarCurrentStreak} from './ShowCalendarCurrentStreak';

/** The calendar in its frame, for the streak's page and the profile. */
export function CalendarStreakContainer() {
  const {neutralsLight} = useTheme().colors;
  return (
    <View
      style={{
        width: '100%',
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
      }}
    >
      <ShowCalendarCurrentStreak inputDates={useStreakRecords()} />
    </View>
  );
}
