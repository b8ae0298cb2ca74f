import {ScrollView} from 'react-native';
import {selectStreakSaverMaxEarned} from '@/config/remote/selectors';
import {useStreakSaver} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import type {StreakVariant} from '../streakCard';
import {ItemWidgetCalendarStreak} from './ItemWidgetCalendarStreak';
import {ItemWidgetStreak} from './ItemWidgetStreak';
import {ItemWidgetStreakCollapsible} from './ItemWidgetStreakCollapsible';

type StreakPageProps = {
  streak: number;
  correctVariantAndLabel: {variant: StreakVariant; label: string};
  onClose: () => void;
};

/** The streak of today, what it leads to, and the days behind it. */
export function StreakPage({streak, correctVariantAndLabel, onClose}: StreakPageProps) {
  const text = useText();
  const countedText = useCountedText();
  const streakSaver = useStreakSaver();
  const streakSaverMaxEarned = useAppSelector(selectStreakSaverMaxEarned);
  return (
    <ScrollView
      testID="StreakPage"
      style={{flex: 1}}
      contentContainerStyle={{padding: spacing.md, paddingBottom: 60}}
    >
      <ItemWidgetStreak
        label={{
          streak_day_txt: countedText('streak_day_txt', streak),
          btn_do_a_lesson: text('btn_do_a_lesson'),
        }}
        currentStreak={streak}
        description={correctVariantAndLabel.label}
        variant={correctVariantAndLabel.variant}
        onPress={onClose}
      />
      <ItemWidgetStreakCollapsible
        currentStreak={streak}
        streakSaver={streakSaver}
        streakSaverMaxEarned={streakSaverMaxEarned}
      />
      <ItemWidgetCalendarStreak />
    </ScrollView>
  );
}
