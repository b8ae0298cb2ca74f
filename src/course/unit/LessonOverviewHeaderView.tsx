import {memo} from 'react';
import {View} from 'react-native';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {appBoldFontFamily} from '@/ui/theme/olderLayout';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';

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
        // A long title needs more.
        minHeight: 85,
        justifyContent: 'center',
        gap: spacing.sm,
        paddingHorizontal: spacing.md,
        borderBottomWidth: 8,
        borderBottomColor: secondary[20],
        backgroundColor: common[50],
      }}
    >
      <VUPlainText
        accessibilityRole="header"
        customStyle={{
          color: background[700],
          fontFamily: appBoldFontFamily,
          fontSize: 22,
          fontWeight: '700',
        }}
      >
        {title}
      </VUPlainText>
      <ProgressBar
        completedPercentage={progress}
        colorBar={secondary[200]}
        height={8}
        accessibilityLabel={title}
      />
    </View>
  );
});
