import {View} from 'react-native';
import {SectionHeader} from '@/motivation/SectionHeader';
import {useText} from '@/ui/texts/useLabels';
import {CalendarStreakContainer} from '../calendar/CalendarStreakContainer';

/** The days behind the learner. */
export function ItemWidgetCalendarStreak() {
  const text = useText();
  return (
    <View style={{width: '100%'}}>
      <SectionHeader title={text('streak_calendar_section_txt')} size="large" />
      <CalendarStreakContainer />
    </View>
  );
}
