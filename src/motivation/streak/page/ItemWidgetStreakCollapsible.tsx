import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import type {StreakSaver} from '@/lib/streakSaver';
import {ChallengeWidgetSection} from '@/motivation/challenges/ChallengeWidgetSection';
import {SectionHeader} from '@/motivation/SectionHeader';
import {STREAK_SAVER_PERIOD_DAYS} from '@/progress/streak/streakSavers';
import type {LabelKey} from '@/ui/texts/labels';
import {useLabels} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {ItemWidgetStreakSaver} from './ItemWidgetStreakSaver';
import {WidgetStreakMilestones} from './WidgetStreakMilestones';

type ItemWidgetStreakCollapsibleProps = {
  currentStreak: number;
  streakSaver: StreakSaver;
  streakSaverMaxEarned: number;
};

/** What the learner can reach: a challenge, the next milestone, the next streak saver. */
export function ItemWidgetStreakCollapsible({
  currentStreak,
  streakSaver: {earnedStreakSaver, realConsecutiveDays},
  streakSaverMaxEarned,
}: ItemWidgetStreakCollapsibleProps) {
  const labels = useLabels();
  const text = (key: LabelKey) => labels[key] ?? '';
  const isMilestoneOpen = useSharedValue(false);
  const isSaverOpen = useSharedValue(true);
  const hasAllSavers = earnedStreakSaver >= streakSaverMaxEarned;
  return (
    <View style={{width: '100%'}}>
      <SectionHeader title={text('streak_challenges_txt')} size="large" />
      <View style={{gap: spacing.md}}>
        <ChallengeWidgetSection />
        <WidgetStreakMilestones
          title={text('txt_streak_milestones_title')}
          countLabel={text('txt_desc_streak_milestones_count')}
          activeDescription={text('txt_desc_streak_milestones_active')}
          unstartedDescription={text('txt_desc_streak_milestones_unstarted')}
          currentStreak={currentStreak}
          isStarted={currentStreak > 0}
          isOpen={isMilestoneOpen}
        />
        <ItemWidgetStreakSaver
          title={text('txt_streak_savers_count')}
          description={text(
            hasAllSavers ? 'txt_desc_streak_savers_7d_complete' : 'txt_desc_streak_savers_7d_earn',
          )}
          streakSaver={earnedStreakSaver}
          currentStreak={realConsecutiveDays % STREAK_SAVER_PERIOD_DAYS}
          streakSaverMaxEarned={streakSaverMaxEarned}
          isOpen={isSaverOpen}
        />
      </View>
    </View>
  );
}
