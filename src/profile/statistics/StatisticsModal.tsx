import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {LeaderBoardView} from '@/motivation/leaderboard/LeaderBoardView';
import {CalendarStreakContainer} from '@/motivation/streak/calendar/CalendarStreakContainer';
import {useWindowSize} from '@/platform/device/windowSize';
import {useCurrentFluency} from '@/progress/fluency';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {selectMonthlyLeaderBoard} from '@/store/slices/leaderBoard';
import {profileSelectors} from '@/store/slices/profile';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {ContentFluency} from './ContentFluency';
import {DailyBars} from './DailyBars';

/** The figure that is explained; empty for none. */
export type Statistic = 'BANANA' | 'FLUENCY' | 'STREAK' | 'LEADERBOARD' | '';

type StatisticsModalProps = {
  type: Statistic;
  setShowModal: (type: Statistic) => void;
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
};

const SHEET = {width: '100%', padding: spacing.md, paddingTop: 0} as const;
/** As long as the sheet slides away, its content stays. */
const SLIDE_MS = 300;

/** Explains one of the figures. */
export function StatisticsModal({
  type,
  setShowModal,
  modalVisible,
  setModalVisible,
}: StatisticsModalProps) {
  const showType = useEffectEvent(() => setModalVisible(true));
  useEffect(() => {
    if (type) showType();
  }, [type]);
  const clearType = useEffectEvent(() => setShowModal(''));
  useEffect(() => {
    // A figure that is asked for while the last one leaves is not cleared with it.
    const timer = !modalVisible && type ? setTimeout(clearType, SLIDE_MS) : undefined;
    return () => clearTimeout(timer);
  }, [modalVisible, type]);
  const close = () => setModalVisible(false);
  if (!type) return null;
  return (
    <BottomSheetOptions
      variant="basic"
      testID="StatisticsModal"
      isOpen={modalVisible}
      onClose={close}
    >
      {type === 'BANANA' ? <DailyChart /> : null}
      {type === 'FLUENCY' ? <FluencyModal /> : null}
      {type === 'STREAK' ? <StreakSectionView /> : null}
      {type === 'LEADERBOARD' ? <Ranking onClose={close} /> : null}
    </BottomSheetOptions>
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

export function DailyChart({testID = 'DailyChart'}: {testID?: string}) {
  const text = useText();
  const countedText = useCountedText();
  const bananas = useAppSelector(profileSelectors.selectBananas);
  return (
    <View testID={testID} style={SHEET}>
      <Explanation
        title={countedText('txt_title_total_bp', bananas)}
        description={text('txt_desc_total_bp')}
      />
      <DailyBars />
    </View>
  );
}

export function FluencyModal() {
  const text = useText();
  const fluency = useCurrentFluency();
  return (
    <View testID="FluencyModal" style={SHEET}>
      <Explanation
        title={text('txt_title_progress', `${fluency}%`)}
        description={text('txt_desc_progress')}
      />
      <ContentFluency fluency={fluency} />
    </View>
  );
}

export function StreakSectionView() {
  const text = useText();
  const countedText = useCountedText();
  return (
    <View testID="StreakSectionView" style={SHEET}>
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
    <View style={{width: '100%', height: height * 0.6}}>
      <LeaderBoardView
        testID="StatisticsModal.LeaderBoardView"
        topSectionVisible={hasRanking}
        onSeeMore={() => {
          onClose();
          if (hasCourse) navigation.navigate('leaderboard');
          else
            navigation.navigate('course', {
              screen: 'course',
              params: {source_screen: 'leaderboard'},
            });
        }}
      />
    </View>
  );
}
