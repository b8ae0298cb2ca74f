import {memo} from 'react';
import {View} from 'react-native';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** The unit's title and how much of its crowns the learner has. */
export const LessonOverviewHeaderView = memo(function LessonOverviewHeaderView({
  title,
  progress,
}: {
  title: string;
  /** In percent. */
  progress: number;
}) {
  const {background, common, secondary} = useTheme().colors;
  return (
    <View
      style={{
        gap: spacing.sm,
        paddingHorizontal: spacing.md,
        paddingTop: spacing.sm,
        paddingBottom: spacing.md,
        marginBottom: spacing.sm,
        backgroundColor: common[50],
      }}
    >
      <VUText accessibilityRole="header" variant="title.lg" color={background[700]}>
        {title}
      </VUText>
      <ProgressBar
        completedPercentage={progress}
        colorBar={secondary[200]}
        height={8}
        accessibilityLabel={title}
      />
    </View>
  );
});
