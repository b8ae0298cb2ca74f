import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {NO_RANK} from '@/motivation/leaderboard/ListRanking';
import {SectionHeader} from '@/motivation/SectionHeader';
import {WidgetStats} from '@/motivation/WidgetStats';
import {useCurrentFluency} from '@/progress/fluency';
import {useLongestStreak} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {selectOwnMonthlyEntry} from '@/store/slices/leaderBoard';
import {profileSelectors} from '@/store/slices/profile';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import type {Statistic} from './StatisticsModal';

type Tile = {
  id: Statistic;
  testID: string;
  image: number;
  stat: string;
  statLabel: string;
  screen_view: string;
};

/** The learner's figures; a tap explains one. */
export function StatisticsSection({setShowModal}: {setShowModal: (type: Statistic) => void}) {
  const text = useText();
  const labels = useLabels();
  const bananas = useAppSelector(profileSelectors.selectBananas);
  const fluency = useCurrentFluency();
  const longestStreak = useLongestStreak();
  const rank = useAppSelector(selectOwnMonthlyEntry)?.rank;
  const days = labels.txt_streak_days;

  const rows: Tile[][] = [
    [
      {
        id: 'BANANA',
        testID: 'StatisticsSection.Banana',
        image: ImageAssets.NEW_ICON_BANANA,
        stat: String(bananas),
        statLabel: text('txt_total_bp'),
        screen_view: 'bp_modal',
      },
      {
        id: 'FLUENCY',
        testID: 'StatisticsSection.Fluency',
        image: ImageAssets.NEW_ICON_CROWN_BIG,
        stat: `${fluency}%`,
        statLabel: text('txt_progress'),
        screen_view: 'fluency_modal',
      },
    ],
    [
      {
        id: 'STREAK',
        testID: 'StatisticsSection.Streak',
        image: ImageAssets.NEW_STREAK_ICON,
        stat: days ? fillPlaceholder(days, '%s', longestStreak) : String(longestStreak),
        statLabel: text('txt_max_streak'),
        screen_view: 'streak_modal',
      },
      {
        id: 'LEADERBOARD',
        testID: 'StatisticsSection.Leaderboard',
        image: ImageAssets.STAR_SOLID_BLUE,
        stat: String(rank ?? NO_RANK),
        statLabel: text('txt_month_rank'),
        screen_view: 'leaderboard_modal',
      },
    ],
  ];
  return (
    <View>
      <SectionHeader title={text('txt_statistics')} size="medium" />
      <View style={{gap: spacing.sm}}>
        {rows.map(tiles => (
          <View key={tiles[0]?.id} style={{flexDirection: 'row', gap: spacing.sm}}>
            {tiles.map(tile => (
              <WidgetStats key={tile.id} {...tile} onClick={setShowModal} />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}
