import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {LeaderBoardView} from '@/motivation/leaderboard/LeaderBoardView';
import {CalendarStreakContainer} from '@/motivation/streak/calendar/CalendarStreakContainer';
import {useCurrentStreak} from '@/motivation/streak/streakReaders';
import {useWindowSize} from '@/platform/device/windowSize';
import {useCurrentFluency} from '@/progress/fluency';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {selectMonthlyLeaderBoard} from '@/store/slices/leaderBoard';
import {profileSelectors} from '@/store/slices/profile';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {DailyBars} from './DailyBars';
import {FluencyGauge} from './FluencyGauge';

export type Statistic = 'BANANA' | 'FLUENCY' | 'STREAK' | 'LEADERBOARD';

type StatisticsModalProps = {type: Statistic | null; onClose: () => void};

/** Explains one of the figures. */
export function StatisticsModal({type, onClose}: StatisticsModalProps) {
  // The content stays while the sheet slides away.
  const [latest, setLatest] = useState(type);
  if (type && type !== latest) setLatest(type);
  return (
    <BottomSheetLarge testID="StatisticsModal" isOpen={type !== null} onClose={onClose}>
      <View style={{width: '100%', paddingVertical: spacing.base}}>
        {latest === 'BANANA' ? <BananaPoints /> : null}
        {latest === 'FLUENCY' ? <Fluency /> : null}
        {latest === 'STREAK' ? <Streak /> : null}
        {latest === 'LEADERBOARD' ? <Ranking onClose={onClose} /> : null}
      </View>
    </BottomSheetLarge>
  );
}

function Explanation({title, description}: {title: string; description: string}) {
  const {common} = useTheme().colors;
  return (
    <View style={{gap: spacing.xs, paddingBottom: spacing.lg}}>
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
        {title}
      </VUText>
      <VUText variant="body.md.default" color={common[700]}>
        {description}
      </VUText>
    </View>
  );
}

function BananaPoints() {
  const text = useText();
  const countedText = useCountedText();
  const bananas = useAppSelector(profileSelectors.selectBananas);
  return (
    <View testID="DailyChart">
      <Explanation
        title={countedText('txt_title_total_bp', bananas)}
        description={text('txt_desc_total_bp')}
      />
      <DailyBars />
    </View>
  );
}

function Fluency() {
  const text = useText();
  const fluency = useCurrentFluency();
  return (
    <View testID="FluencyModal">
      <Explanation
        title={text('txt_title_progress', `${fluency}%`)}
        description={text('txt_desc_progress')}
      />
      <FluencyGauge fluency={fluency} />
    </View>
  );
}

function Streak() {
  const text = useText();
  const countedText = useCountedText();
  return (
    <View testID="StreakSectionView">
      <Explanation
        title={countedText('txt_title_max_streak', useCurrentStreak())}
        description={text('txt_desc_max_streak')}
      />
      <CalendarStreakContainer />
    </View>
  );
}

function Ranking({onClose}: {onClose: () => void}) {
  const navigation = useNavigation();
  const {height} = useWindowSize();
  const hasRanking = useAppSelector(selectMonthlyLeaderBoard).length > 0;
  const hasCourse = useAppSelector(
    state => !!state.global.languageCourses[selectTargetLanguage(state)],
  );
  return (
    <View style={{height: height * 0.6}}>
      <LeaderBoardView
        testID="StatisticsModal.LeaderBoardView"
        topSectionVisible={hasRanking}
        onSeeMore={() => {
          onClose();
          if (hasCourse) navigation.navigate('leaderboard');
          else navigation.navigate('course', {source_screen: 'leaderboard'});
        }}
      />
    </View>
  );
}
