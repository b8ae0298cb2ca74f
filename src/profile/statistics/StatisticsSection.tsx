import {useState} from 'react';
import {View} from 'react-native';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {namedImages} from '@/images/namedImages';
import {SectionHeader} from '@/motivation/SectionHeader';
import {useLongestStreak} from '@/motivation/streak/streakReaders';
import {getCurriculumFluency} from '@/progress/fluency';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID} from '@/store/slices/auth';
import {selectMonthlyLeaderBoard} from '@/store/slices/leaderBoard';
import {profileSelectors} from '@/store/slices/profile';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {type Statistic, StatisticsModal} from './StatisticsModal';

type Tile = {
  id: Statistic;
  testID: string;
  image: number;
  value: string;
  label: string;
  screenName: string;
};

/** The learner's figures; a tap explains one. */
export function StatisticsSection() {
  const dispatch = useAppDispatch();
  const text = useText();
  const labels = useLabels();
  const [shown, setShown] = useState<Statistic | null>(null);
  const bananas = useAppSelector(profileSelectors.selectBananas);
  const fluency = useAppSelector(getCurriculumFluency);
  const longestStreak = useLongestStreak();
  const uid = useAppSelector(selectCurrentUserID);
  const rank = useAppSelector(selectMonthlyLeaderBoard).find(entry => entry.uid === uid)?.rank;
  const days = labels.txt_streak_days;

  const rows: Tile[][] = [
    [
      {
        id: 'BANANA',
        testID: 'StatisticsSection.Banana',
        image: namedImages.NEW_ICON_BANANA,
        value: String(bananas),
        label: text('txt_total_bp'),
        screenName: 'bp_modal',
      },
      {
        id: 'FLUENCY',
        testID: 'StatisticsSection.Fluency',
        image: namedImages.NEW_ICON_CROWN_BIG,
        value: `${fluency}%`,
        label: text('txt_progress'),
        screenName: 'fluency_modal',
      },
    ],
    [
      {
        id: 'STREAK',
        testID: 'StatisticsSection.Streak',
        image: namedImages.NEW_STREAK_ICON,
        value: days ? fillPlaceholder(days, '%s', longestStreak) : String(longestStreak),
        label: text('txt_max_streak'),
        screenName: 'streak_modal',
      },
      {
        id: 'LEADERBOARD',
        testID: 'StatisticsSection.Leaderboard',
        image: namedImages.STAR_SOLID_BLUE,
        value: String(rank || 1),
        label: text('txt_month_rank'),
        screenName: 'leaderboard_modal',
      },
    ],
  ];
  return (
    <View>
      <SectionHeader title={text('txt_statistics')} size="medium" />
      <View style={{gap: spacing.sm}}>
        {rows.map(tiles => (
          <View key={tiles[0]?.id} style={{flexDirection: 'row', gap: spacing.sm}}>
            {tiles.map(({id, screenName, ...tile}) => (
              <StatisticTile
                key={id}
                {...tile}
                onPress={() => {
                  setShown(id);
                  dispatch(logEvent(AnalyticsEventName.SCREEN_VIEW, {screen_name: screenName}));
                }}
              />
            ))}
          </View>
        ))}
      </View>
      <StatisticsModal type={shown} onClose={() => setShown(null)} />
    </View>
  );
}

function StatisticTile({
  image,
  value,
  label,
  testID,
  onPress,
}: Omit<Tile, 'id' | 'screenName'> & {onPress: () => void}) {
  const {common, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={`${value} ${label}`}
      onPress={onPress}
      style={{
        flex: 1,
        paddingHorizontal: spacing.base,
        paddingVertical: spacing.base,
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
      }}
    >
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
        <ImageBase
          source={image}
          alt=""
          resizeMode="contain"
          style={{width: icon.md, height: icon.md}}
        />
        <View style={{flex: 1}}>
          <VUText variant="label.md" color={common[700]}>
            {value}
          </VUText>
          <VUText variant="body.sm.default" color={common[550]}>
            {label}
          </VUText>
        </View>
      </View>
    </PressableBase>
  );
}
