import type {ReactNode} from 'react';
import {View} from 'react-native';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type FeedbackLinesProps = {
  color: string;
  label: string;
  lines?: readonly string[];
  /** Below the lines. */
  children?: ReactNode;
};

/** What a feedback sheet says: a label, and lines below it. */
export function FeedbackLines({color, label, lines = [], children}: FeedbackLinesProps) {
  return (
    <View style={{gap: spacing.xs, marginBottom: spacing.sm}}>
      <VUText variant="label.md" color={color} isInRow>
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
  );
}
