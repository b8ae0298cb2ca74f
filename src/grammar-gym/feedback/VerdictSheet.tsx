import type {ComponentProps, ReactNode} from 'react';
import {View} from 'react-native';
import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type VerdictSheetProps = Pick<
  ComponentProps<typeof BottomNavAnswerFeedback>,
  'testID' | 'title' | 'primaryLabel' | 'isShowRetryButton' | 'secondaryLabel' | 'onReplyPress'
> & {
  variant: 'success' | 'error';
  /** Of what it says. */
  color: string;
  label: string;
  lines?: readonly string[];
  /** Below the lines. */
  children?: ReactNode;
  onContinue: () => void;
  onFlagIconPress: () => void;
};

/** The verdict of a game: a label, and lines below it. */
export function VerdictSheet({
  color,
  label,
  lines = [],
  children,
  onContinue,
  onFlagIconPress,
  ...sheet
}: VerdictSheetProps) {
  return (
    <BottomNavAnswerFeedback
      {...sheet}
      onPressContinueButton={onContinue}
      onInfoIconPress={onFlagIconPress}
    >
      <View style={{gap: spacing.xs, marginBottom: spacing.sm}}>
        <VUText variant="label.md" color={color}>
          {label}
        </VUText>
        {lines.map(line =>
          line ? (
            <VUText key={line} variant="body.md.default" color={color}>
              {line}
            </VUText>
          ) : null,
        )}
        {children}
      </View>
    </BottomNavAnswerFeedback>
  );
}
